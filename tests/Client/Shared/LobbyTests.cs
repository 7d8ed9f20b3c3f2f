using Client.Tests.Data;
using Gallery;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Triggers;

namespace Client.Tests.Shared;

public sealed class LobbyTests : LoadedGame, IDisposable
{
    private readonly ContentLoader loader = new();
    private readonly SceneObject screen = new("screen", typeof(Canvas), typeof(UISystem));
    private readonly Lobby lobby;

    public LobbyTests()
    {
        AssetLoader.AddHandler(loader);
        CommonCamera.Initialize();
        CommonCamera.Instance.ApplyCameraToScene([screen.GetComponent<Canvas>()!], isOverlap: false);
        var panel = UIElement.Create<Panel>(screen, null);
        (panel.Width.Value, panel.Height.Value) = (Length.FromAbsolute(200), Length.FromAbsolute(100));
        lobby = panel.SceneObject.AddComponent<Lobby>();
        (lobby.BasePanel, lobby.AvatarRootObject, lobby.MoveValue) = (panel, new SceneObject("avatars"), 0.1f);
        Player.Play(0.1f);
        lobby.Initialize(Unit.Default, new(new ReactiveProperty<bool>(true), new TriggerBroker()));
    }

    void IDisposable.Dispose()
    {
        AvatarFactory.Instance.CollectToPool("TestLobby").Subscribe();
        Player.Play(0.1f);
        EngineObject.DestroyImmediate(lobby.AvatarRootObject);
        EngineObject.DestroyImmediate(screen);
        AssetLoader.RemoveHandler(loader);
        Dispose();
    }

    [Fact]
    public void The_first_five_come_stay_on_the_panel_and_go()
    {
        lobby.Users.OnNext(7);
        Player.Play(() => lobby.Avatars.Count > 0);
        Assert.Equal(5, lobby.Avatars.Count);

        var places = Places();
        Player.Play(() => !places.SequenceEqual(Places()));
        Player.Play(12);
        Assert.All(Places(), static x => Assert.InRange(x, -1.001f, 1.001f));

        lobby.Users.OnNext(1);
        Player.Play(() => lobby.Avatars.Count == 1);

        var isGone = false;
        Player.Play(0.5f);
        lobby.CorrectAvatar().Subscribe(_ => isGone = true);
        Player.Play(() => isGone);
        Assert.Empty(lobby.AvatarRootObject.Transform.Children);
    }

    [Fact]
    public void Players_come_though_the_pictures_of_those_before_them_could_not()
    {
        var fault = new BrokenPictures();
        AssetLoader.AddHandler(fault);
        lobby.Users.OnNext(1);
        Player.Play(0.5f);
        AssetLoader.RemoveHandler(fault);

        lobby.Users.OnNext(2);
        Player.Play(() => lobby.Avatars.Count > 0);
        Assert.Equal(2, lobby.Avatars.Count);
    }

    [Fact]
    public void A_figure_goes_along_with_the_panel_it_is_put_on()
    {
        var fitter = lobby.SceneObject.AddComponent<SpinePositionFitter>();
        (fitter.BasePanel, fitter.Offset) = (lobby.BasePanel, new(0, 1));
        lobby.Users.OnNext(1);
        Player.Play(() => lobby.Avatars.Count > 0);
        lobby.Avatars[0].Transform.SetParent(null, keepWorldPlace: true);
        fitter.Initialize(lobby.Avatars[0]);
        var before = fitter.Figure.Transform.Position;

        lobby.BasePanel.Transform.Position += new Vector3(0.5f, 0, 0);
        Player.Play(0.1f);
        Assert.Equal(0.5f, fitter.Figure.Transform.Position.X - before.X, 2);

        fitter.StopTracePosition();
        lobby.BasePanel.Transform.Position += new Vector3(2, 0, 0);
        Player.Play(0.1f);
        Assert.Equal(0.5f, fitter.Figure.Transform.Position.X - before.X, 2);
    }

    private float[] Places() => [.. lobby.Avatars.Select(static avatar => avatar.Transform.LocalPosition.X)];

    private sealed class Lobby : AvatarLobbyPresenterBase<Unit, int>
    {
        public Subject<int> Users { get; } = new();

        protected override string AvatarKey => "TestLobby";

        protected override IObservable<int[]> ToResponse() => Users.Select(static count => Enumerable.Range(1, count).ToArray());

        protected override UserResponse ToUserResponse(int response) =>
            new() { DisplayJobId = 1, AvatarSex = CharacterSex.Male, AvatarInfos = new() { [CharacterSex.Male] = SampleGame.User.UserResponse.AvatarInfo } };

        protected override void AvatarTouchAction(AvatarFigure instance, int index)
        {
        }
    }
}
