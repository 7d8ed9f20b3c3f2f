using System.Reactive;
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Gallery.Shows.Shared;

internal static class Lobbies
{
    /// <summary>Players come, stand around, walk a little and go.</summary>
    [Show("Shared/Lobby", 2, 4.5f, 5.5f, 6.5f, 7.3f)]
    private static void Show()
    {
        GameData.Load();
        CommonCamera.Initialize();
        var screen = new SceneObject("screen", typeof(Canvas), typeof(UISystem));
        CommonCamera.Instance.ApplyCameraToScene([screen.GetComponent<Canvas>()!], isOverlap: false);
        var panel = UIElement.Create<Panel>(screen, null);
        (panel.Width.Value, panel.Height.Value) = (Length.FromAbsolute(520), Length.FromAbsolute(300));
        panel.VerticalAlignment.Value = VerticalAlignment.Center;
        var lobby = panel.SceneObject.AddComponent<Lobby>();
        (lobby.BasePanel, lobby.AvatarRootObject) = (panel, new SceneObject("avatars"));
        Observable.NextFrame().Subscribe(_ => lobby.Initialize(Unit.Default, Widgets.SceneShared));
        Observable.Timer(7).SelectMany(_ => lobby.CorrectAvatar()).Subscribe();
    }

    private sealed class Lobby : AvatarLobbyPresenterBase<Unit, UserResponse>
    {
        protected override string AvatarKey => "GalleryLobby";

        protected override IObservable<UserResponse[]> ToResponse() => Observable.Return(Enumerable.Range(0, 7).Select(Players.Player).ToArray());

        protected override UserResponse ToUserResponse(UserResponse response) => response;

        protected override void AvatarTouchAction(AvatarFigure instance, int index)
        {
        }
    }
}
