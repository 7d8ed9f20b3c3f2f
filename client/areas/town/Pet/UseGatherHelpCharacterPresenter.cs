using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Gather;
using Talmet.Core;

namespace Solvane.Quorin.Areas.MyTown.Presenters.GatherHelpCharacter;

/// <summary>Lets the player carry the pet to a place and feed it, so that it works there for a while.</summary>
public sealed class UseGatherHelpCharacterPresenter : SolvanePresenterBase<GatherPresenter>, IPointerDownHandler, IPointerUpHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private const float RestSeconds = 1;

    private readonly ReactiveProperty<GatherPlacePresenter?> selectionTarget = new();
    private GatherPresenter town = null!;
    private SceneSharedParameters shared = null!;
    private bool isLifted;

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

    private bool CanBeginDrag => !IsCharacterHelping() && Character.Supri.SceneObject.ActiveSelf && (shared.CanUserInput.Value || IsTutorialUseGatherHelpCharacter);

    public static bool IsExistsItemBySupri(GatherPlacePresenter target) => Array.Exists(target.Info.StockItems, static item => item.IsCrystalUse);

    public override void Initialize(GatherPresenter argument, SceneSharedParameters sceneShared)
    {
        (town, shared) = (argument, sceneShared);
        Character.Initialize(town, sceneShared);
        var help = town.Follow(static model => model.CharacterHelpStatus);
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
        if (CanBeginDrag)
        {
            isLifted = true;
            DragDropInfomation.ShowInPlace(true);
            Character.DragAction();
        }
    }

    /// <summary>Who was lifted but carried nowhere is put down again.</summary>
    public void OnPointerUp(PointerEventData data)
    {
        if (isLifted && Character.CarriedAt is null)
        {
            isLifted = false;
            Character.TumamareSEStop();
            Character.SetReadyAction();
            DragDropInfomation.ShowInPlace(IsTutorialUseGatherHelpCharacter);
        }
    }

    public void OnBeginDrag(PointerEventData data)
    {
        if (isLifted)
        {
            shared.CanUserInput.Value = false;
            Character.CarriedAt = Transform.Position;
        }
    }

    public void OnDrag(PointerEventData data)
    {
        if (Character.CarriedAt is not null)
        {
            var point = CommonCamera.Instance.MainUICamera.ScreenToWorldPoint(new(data.Position, 0)) with { Z = Transform.Position.Z };
            Character.CarriedAt = point;
            selectionTarget.Value = town.GatherPlaces.Values.FirstOrDefault(place => Covers((RectTransform)place.Transform, point));
        }
    }

    public void OnEndDrag(PointerEventData data)
    {
        if (Character.CarriedAt is null)
        {
            return;
        }

        var (place, isLesson) = (selectionTarget.Value, IsTutorialUseGatherHelpCharacter);
        (isLifted, Character.CarriedAt, selectionTarget.Value) = (false, null, null);
        DragDropInfomation.ShowInPlace(IsTutorialUseGatherHelpCharacter);
        Character.DropAction();
        var fed = place is null || IsExistsItemBySupri(place) ? Observable.ReturnUnit() : Drop(place);
        fed.Ensure(() => ReadyAction(isAskedAgain: isLesson && !IsTutorialUseGatherHelpCharacter)).Subscribe().AddTo(LifetimeDisposables);
    }

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        isLifted = false;
        if (Character.CarriedAt is not null)
        {
            (Character.CarriedAt, selectionTarget.Value, shared.CanUserInput.Value) = (null, null, true);
        }
    }

    /// <summary>Counts down while the pet works.</summary>
    private static IObservable<string> DescribeHelp(GatherCharacterHelpResponse? status) => status is { IsOpen: true }
        ? GatherModel.CountDownTo(status.FinalizableTime)
        : Observable.Return("史普利");

    /// <summary>Tells each second that the pet's time is over, until the server says so too.</summary>
    private static IObservable<long> AwaitEnd(GatherCharacterHelpResponse? status) => status is { IsOpen: true }
        ? Observable.Interval(1).Where(_ => SystemClock.Now >= status.FinalizableTime)
        : Observable.Never<long>();

    private static bool Covers(RectTransform area, Vector3 point) => area.InverseTransformPoint(point) is var local && area.Rect.Contains(new(local.X, local.Y));

    private IObservable<Unit> Drop(GatherPlacePresenter place)
    {
        var model = town.Model.Value;
        IsTutorialUseGatherHelpCharacter = false;
        DragDropInfomation.ShowInPlace(false);
        Character.HelpAction(place.SupriPosition);
        Character.Supri.SetSkeletonColor(new(1, 1, 1, 0));
        return NavigationService.Current.NavigateWithWaitResultAsync<int?>(new SelectGatherCrystalPopupSceneArgs(place.GatherId, model), keepCurrentScene: true)
            .SelectMany(crystalId => crystalId is { } id
                ? model.BeginCharacterHelp(place.GatherId, id).Do(_ => Character.PlayVoiceForEatGatherCrystal())
                : Observable.ReturnUnit());
    }

    /// <summary>The player can go on when the pet has found its place.</summary>
    private void ReadyAction(bool isAskedAgain)
    {
        Character.SetReadyAction();
        Character.Supri.SetSkeletonColor(Color.White);
        Observable.ReturnUnit().Delay(RestSeconds).Subscribe(_ =>
        {
            shared.CanUserInput.Value = true;
            IsTutorialUseGatherHelpCharacter |= isAskedAgain && !IsCharacterHelping();
        }).AddTo(LifetimeDisposables);
    }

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
