using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Gather;
using Talmet.Core;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.MyTown.Presenters.GatherHelpCharacter;

/// <summary>Lets the player carry the pet to a place and feed it, so that it works there for a while.</summary>
public sealed class UseGatherHelpCharacterPresenter : DragAndDropPresenterBase<GatherPresenter>, IPointerDownHandler, IPointerUpHandler
{
    private const float RestSeconds = 1;

    private readonly ReactiveProperty<GatherPlacePresenter?> selectionTarget = new();
    private GatherPresenter town = null!;
    private SceneSharedParameters shared = null!;
    private bool isLifted;
    private bool isLesson;

    /// <summary>Seen while the pet works.</summary>
    [Stored]
    private UIElement helpRemainTimePanel = null!;

    [Stored]
    private TextElement helpRemainTime = null!;

    [Stored]
    public GatherHelpCharacterPresenter Character { get; set; } = null!;

    [Stored]
    public UIElement DragDropInfomation { get; set; } = null!;

    [Stored]
    public TextElement DragDropInformationText { get; set; } = null!;

    /// <summary>While the tutorial sets it, the pet can be carried though the screen takes no input. It is cleared when the pet is dropped at a place, and set again if it wasn't fed there.</summary>
    public bool IsTutorialUseGatherHelpCharacter { get; set; }

    protected override ISimplePresenter[] FromPresenters => [Character];

    protected override ISimplePresenter[] ToPresenters => [.. town.GatherPlaces.Values];

    private bool CanLift => !IsCharacterHelping() && Character.Supri.SceneObject.ActiveSelf && (shared.CanUserInput.Value || IsTutorialUseGatherHelpCharacter);

    public static bool IsExistsItemBySupri(GatherPlacePresenter target) => Array.Exists(target.Info.StockItems, static item => item.IsCrystalUse);

    public override void Initialize(GatherPresenter argument, SceneSharedParameters sceneShared)
    {
        (town, shared) = (argument, sceneShared);
        base.Initialize(town, sceneShared);
        Character.Initialize(town, sceneShared);
        OnDrag.Subscribe(position => selectionTarget.Value = DragHit(position)?.Presenter as GatherPlacePresenter).AddTo(LifetimeDisposables);
        var help = town.Follow(static model => model.CharacterHelpStatus);
        help.Select(static status => status is { IsOpen: true }).Subscribe(isOpen => helpRemainTimePanel.ShowInPlace(isOpen)).AddTo(LifetimeDisposables);
        help.Select(DescribeHelp).Switch().DistinctUntilChanged().SubscribeToText(helpRemainTime).AddTo(LifetimeDisposables);
        help.Select(AwaitEnd).Switch().Where(_ => SceneObject.ActiveInHierarchy)
            .Subscribe(_ => town.Enqueue(() => town.Model.Value.Refresh(withGetRewards: false), static () => { }))
            .AddTo(LifetimeDisposables);
        selectionTarget.Subscribe(ShowTarget).AddTo(LifetimeDisposables);
        foreach (var place in town.GatherPlaces.Values)
        {
            place.SupriPosition.SubscribeTap(sceneShared.CanUserInput, Character.TapAction).AddTo(LifetimeDisposables);
        }

        DragDropInfomation.ShowInPlace(false);
    }

    public bool IsCharacterHelping() => Character.Help is not null;

    public void OnPointerDown(PointerEventData data)
    {
        if (CanLift)
        {
            isLifted = true;
            DragDropInfomation.ShowInPlace(true);
            Character.DragAction();
        }
    }

    /// <summary>Who was lifted but carried nowhere is put down again.</summary>
    public void OnPointerUp(PointerEventData data)
    {
        if (isLifted && !IsDragging.Value)
        {
            isLifted = false;
            Character.TumamareSEStop();
            Character.SetReadyAction();
            DragDropInfomation.ShowInPlace(IsTutorialUseGatherHelpCharacter);
        }
    }

    /// <summary>The player can go on when the pet has found its place.</summary>
    public override void OnAfterDragTargetToOriginalPosition()
    {
        Character.SetReadyAction(forceWork: IsCharacterHelping());
        Character.Supri.SetSkeletonColor(Color.White);
        Observable.ReturnUnit().Delay(RestSeconds).Subscribe(_ =>
        {
            shared.CanUserInput.Value = true;
            IsTutorialUseGatherHelpCharacter |= isLesson && !IsCharacterHelping();
        }).AddTo(LifetimeDisposables);
    }

    protected override bool CanBeginDrag(ISimplePresenter target) => isLifted;

    protected override void OnAfterBeginDrag(ISimplePresenter dragTarget) => (shared.CanUserInput.Value, isLesson) = (false, IsTutorialUseGatherHelpCharacter);

    protected override bool CanDrop(ISimplePresenter from, ISimplePresenter to) => !IsExistsItemBySupri((GatherPlacePresenter)to);

    protected override IObservable<Unit> EndDrag(Vector2 position)
    {
        (isLifted, selectionTarget.Value) = (false, null);
        DragDropInfomation.ShowInPlace(IsTutorialUseGatherHelpCharacter);
        Character.DropAction();
        return base.EndDrag(position);
    }

    protected override IObservable<Unit> Drop(PresenterPlace from, PresenterPlace to)
    {
        var (place, model) = ((GatherPlacePresenter)to.Presenter, town.Model.Value);
        IsTutorialUseGatherHelpCharacter = false;
        DragDropInfomation.ShowInPlace(false);
        Character.HelpAction(place.SupriPosition);
        Character.Supri.SetSkeletonColor(new(1, 1, 1, 0));
        return NavigationService.Current.PopupAsync<int?>(new SelectGatherCrystalPopupSceneArgs(place.GatherId, model))
            .SelectMany(crystalId => crystalId is { } id
                ? model.BeginCharacterHelp(place.GatherId, id).Do(_ => Character.PlayVoiceForEatGatherCrystal())
                : Observable.ReturnUnit())
            .OrNothing()
            .LastOrDefaultAsync()
            .SelectMany(_ => SetDragTargetToOriginalPosition(null));
    }

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        (isLifted, selectionTarget.Value) = (false, null);
    }

    /// <summary>Counts down while the pet works.</summary>
    private static IObservable<string> DescribeHelp(GatherCharacterHelpResponse? status) => status is { IsOpen: true }
        ? GatherModel.CountDownTo(status.FinalizableTime)
        : Observable.Return("");

    /// <summary>Tells each second that the pet's time is over, until the server says so too.</summary>
    private static IObservable<long> AwaitEnd(GatherCharacterHelpResponse? status) => status is { IsOpen: true }
        ? Observable.Interval(1).Where(_ => SystemClock.Now >= status.FinalizableTime)
        : Observable.Never<long>();

    private void ShowTarget(GatherPlacePresenter? target)
    {
        foreach (var place in town.GatherPlaces.Values)
        {
            place.SelectEffect.ShowInPlace(place == target);
        }

        var isTaken = target is not null && IsExistsItemBySupri(target);
        DragDropInformationText.Text = (isTaken ? Term.Gather.DontHelpCharacterDragInfoTitle : Term.Gather.HelpCharacterDragInfoTitle).GetTerm();
        if (target is not null)
        {
            SolvaneAudioPlayer.SE.Play("SE_1316");
        }
    }
}
