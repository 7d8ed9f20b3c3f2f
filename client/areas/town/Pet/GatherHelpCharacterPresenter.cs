using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Responses.Gather;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.MyTown.Presenters.GatherHelpCharacter;

/// <summary>The pet itself. It stands at home or where it works, unless somebody carries it.</summary>
public sealed class GatherHelpCharacterPresenter : SolvanePresenterBase<GatherPresenter>
{
    private const float HomeScale = 0.5f;
    private const float WorkScale = 0.32f;
    private const float Swiftness = 14;
    private const float WayIn = 6.5f;
    private const float WalkSeconds = 2;

    /// <summary>From the middle of its room to its feet.</summary>
    private static readonly Vector3 feet = new(0, -0.5f, 0);

    private readonly SerialDisposable heldSound = new();
    private GatherPresenter? town;
    private Component room = null!;
    private bool isPlaced;
    private bool isEager;
    private bool isWalking;

    [Stored]
    private SupriFigure supri = null!;

    public SupriFigure Supri => supri;

    /// <summary>The work that it does now.</summary>
    public GatherCharacterHelpResponse? Help => town!.Model.Value.CharacterHelpStatus.Value is { IsOpen: true } help ? help : null;

    /// <summary>Where it belongs now. Who carries it moves its room at home.</summary>
    private Vector3 Place => new Vector3(((RectTransform)room.Transform).GetCenterWorldPosition(), Transform.Position.Z) + feet;

    public override void Initialize(GatherPresenter argument, SceneSharedParameters sceneShared)
    {
        (town, room) = (argument, this);
        heldSound.AddTo(LifetimeDisposables);
        supri.Initialize().Subscribe().AddTo(LifetimeDisposables);
        town.Follow(static model => model.CharacterHelpStatus)
            .DistinctUntilChanged(static status => status is { IsOpen: true } ? (status.GatherId, status.FinalizableTime) : default)
            .Subscribe(_ => SetReadyAction())
            .AddTo(LifetimeDisposables);
        supri.SceneObject.SetActive(ApplicationContext.Current.Tutorial!.IsGatherTutorialEnd);
    }

    /// <summary>Lets the pet come home from beyond the edge of the screen.</summary>
    public IObservable<Unit> WalkIn() => Observable.Defer(() =>
    {
        SetAction();
        var home = Place;
        isWalking = true;
        supri.SupriAction.WalkAction();
        return ObservableEasing.Linear(WalkSeconds).Do(done => supri.Transform.Position = home - new Vector3(WayIn * (1 - done), 0, 0)).TakeLast(1).Do(_ =>
        {
            isWalking = false;
            supri.SupriAction.ReadyAction();
        }).Delay(WalkSeconds).ToUnit();
    });

    /// <summary>Sends the pet to where the server says it is, as soon as it can be seen.</summary>
    /// <param name="forceWork">It works there at once, instead of sleeping or meditating.</param>
    public void SetReadyAction(bool forceWork = false) => (isPlaced, isEager) = (false, forceWork);

    public void HelpAction(Component targetPanel) => room = targetPanel;

    public void HelpEndAction() => room = this;

    public void TapAction()
    {
        if (Help is { } help)
        {
            supri.SupriAction.TapAction(help.GatherId);
        }
    }

    public void DragAction()
    {
        supri.SupriAction.DragAction();
        heldSound.Disposable = SolvaneAudioPlayer.SE.Play("SE_1300").WaitForPlayEndAsync().SelectMany(static _ => DangleAsync()).Subscribe();
    }

    public void DropAction()
    {
        TumamareSEStop();
        supri.SupriAction.DropAction();
        SolvaneAudioPlayer.SE.Play("SE_1302");
    }

    public void TumamareSEStop() => heldSound.Disposable = null;

    public void PlayVoiceForEatGatherCrystal() => supri.SupriAction.VoicePlayer.Play("spv_006");

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        TumamareSEStop();
        SetReadyAction();
    }

    protected override void OnLateUpdate()
    {
        if (town is null || isWalking || !supri.SceneObject.ActiveInHierarchy)
        {
            return;
        }

        if (!isPlaced)
        {
            SetAction();
        }

        var isFar = Vector3.Distance(supri.Transform.Position, Place) > 10;
        supri.Transform.Position = isFar ? Place : Vector3.Lerp(supri.Transform.Position, Place, Math.Min(1, Swiftness * Time.DeltaTime));
    }

    /// <summary>Sounds until the subscription ends.</summary>
    private static IObservable<Unit> DangleAsync() => Observable.Defer(static () =>
    {
        var sound = SolvaneAudioPlayer.SE.Play("SE_1301");
        return Observable.Never<Unit>().Ensure(() => sound.Stop());
    });

    private void SetAction()
    {
        isPlaced = true;
        var help = Help;
        supri.SetScale(help is null ? HomeScale : WorkScale);
        supri.SortingOrder = 20;
        foreach (var place in town!.GatherPlaces.Values)
        {
            place.SupriPosition.ShowInPlace(place.GatherId == help?.GatherId);
        }

        if (help is null)
        {
            HelpEndAction();
            supri.SupriAction.ReadyAction();
        }
        else
        {
            HelpAction(town.GatherPlaces[help.GatherId].SupriPosition);
            supri.SupriAction.Action(help.GatherId, isEager);
        }
    }
}
