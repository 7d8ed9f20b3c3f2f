using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Gather;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.MyTown.Presenters.GatherHelpCharacter;

/// <summary>The pet at its home. Carried to a place and fed, it works there for a while.</summary>
public sealed class UseGatherHelpCharacterPresenter : SolvanePresenterBase<GatherPresenter>, IPointerDownHandler, IPointerUpHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private const float HomeScale = 0.5f;
    private const float WorkScale = 0.32f;
    private const float Swiftness = 14;
    private const float WayIn = 6.5f;
    private const float WalkSeconds = 2;
    private const float RestSeconds = 1;

    /// <summary>From the middle of its room, or from the pointer, to its feet.</summary>
    private static readonly Vector3 feet = new(0, -0.5f, 0);

    private readonly ReactiveProperty<GatherPlacePresenter?> selectionTarget = new();
    private readonly SerialDisposable heldSound = new();
    private GatherPresenter? town;
    private SceneSharedParameters shared = null!;
    private Component room = null!;
    private Vector3? carriedAt;
    private bool isLifted;
    private bool isPlaced;
    private bool isWalking;

    [Stored]
    private SupriFigure supri = null!;

    [Stored]
    private TextElement helpRemainTime = null!;

    [Stored]
    public UIElement DragDropInfomation { get; set; } = null!;

    [Stored]
    public TextElement DragDropInformationText { get; set; } = null!;

    /// <summary>While the tutorial sets it, the pet can be carried though the screen takes no input. The first drop clears it.</summary>
    public bool IsTutorialUseGatherHelpCharacter { get; set; }

    public SupriFigure Supri => supri;

    private bool CanBeLifted => Help is null && supri.SceneObject.ActiveSelf && (shared.CanUserInput.Value || IsTutorialUseGatherHelpCharacter);

    private GatherCharacterHelpResponse? Help => town!.Model.Value.CharacterHelpStatus.Value is { IsOpen: true } help ? help : null;

    public static bool IsExistsItemBySupri(GatherPlacePresenter target) => Array.Exists(target.Info.StockItems, static item => item.IsCrystalUse);

    /// <summary>Lets the pet come home from beyond the edge of the screen.</summary>
    public IObservable<Unit> WalkIn() => Observable.Defer(() =>
    {
        var home = supri.Transform.Position;
        isWalking = true;
        supri.SupriAction.WalkAction();
        return ObservableEasing.Linear(WalkSeconds).Do(done => supri.Transform.Position = home - new Vector3(WayIn * (1 - done), 0, 0)).TakeLast(1).Do(_ =>
        {
            isWalking = false;
            supri.SupriAction.ReadyAction();
        }).Delay(WalkSeconds / 2).ToUnit();
    });

    public override void Initialize(GatherPresenter argument, SceneSharedParameters sceneShared)
    {
        (town, shared, room) = (argument, sceneShared, this);
        heldSound.AddTo(LifetimeDisposables);
        supri.Initialize().Subscribe().AddTo(LifetimeDisposables);
        town.Follow(static model => model.CharacterHelpStatus).Subscribe(_ => isPlaced = false).AddTo(LifetimeDisposables);
        selectionTarget.Subscribe(ShowTarget).AddTo(LifetimeDisposables);
        foreach (var place in town.GatherPlaces.Values)
        {
            place.SupriPosition.SubscribeTap(sceneShared.CanUserInput, () => supri.SupriAction.TapAction(place.GatherId)).AddTo(LifetimeDisposables);
        }

        DragDropInfomation.ShowInPlace(false);
        supri.SceneObject.SetActive(ApplicationContext.Current.Tutorial!.IsGatherTutorialEnd);
    }

    public void OnPointerDown(PointerEventData data)
    {
        if (CanBeLifted)
        {
            isLifted = true;
            DragDropInfomation.ShowInPlace(true);
            supri.SupriAction.DragAction();
            SolvaneAudioPlayer.SE.Play("SE_1300");
            heldSound.Disposable = Observable.ReturnUnit().Delay(0.3f).Subscribe(static _ => SolvaneAudioPlayer.SE.Play("SE_1301"));
        }
    }

    /// <summary>Who was lifted but carried nowhere is put down again.</summary>
    public void OnPointerUp(PointerEventData data)
    {
        if (isLifted && carriedAt is null)
        {
            (isLifted, isPlaced, heldSound.Disposable) = (false, false, null);
            DragDropInfomation.ShowInPlace(IsTutorialUseGatherHelpCharacter);
        }
    }

    public void OnBeginDrag(PointerEventData data)
    {
        if (isLifted)
        {
            shared.CanUserInput.Value = false;
            carriedAt = Transform.Position;
        }
    }

    public void OnDrag(PointerEventData data)
    {
        if (carriedAt is not null)
        {
            var point = CommonCamera.Instance.MainUICamera.ScreenToWorldPoint(new(data.Position, 0)) with { Z = Transform.Position.Z };
            carriedAt = point;
            selectionTarget.Value = town!.GatherPlaces.Values.FirstOrDefault(place => Covers((RectTransform)place.Transform, point));
        }
    }

    public void OnEndDrag(PointerEventData data)
    {
        if (carriedAt is null)
        {
            return;
        }

        var place = selectionTarget.Value;
        (isLifted, carriedAt, selectionTarget.Value, heldSound.Disposable) = (false, null, null, null);
        DragDropInfomation.ShowInPlace(IsTutorialUseGatherHelpCharacter);
        supri.SupriAction.DropAction();
        SolvaneAudioPlayer.SE.Play("SE_1302");
        var fed = place is null || IsExistsItemBySupri(place) ? Observable.ReturnUnit() : Drop(place);
        fed.Ensure(Settle).Subscribe().AddTo(LifetimeDisposables);
    }

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        (heldSound.Disposable, isPlaced, isLifted) = (null, false, false);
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

        var goal = (carriedAt ?? new Vector3(((RectTransform)room.Transform).GetCenterWorldPosition(), Transform.Position.Z)) + feet;
        var isFar = Vector3.Distance(supri.Transform.Position, goal) > 10;
        supri.Transform.Position = isFar ? goal : Vector3.Lerp(supri.Transform.Position, goal, Math.Min(1, Swiftness * Time.DeltaTime));
    }

    private static bool Covers(RectTransform area, Vector3 point) => area.InverseTransformPoint(point) is var local && area.Rect.Contains(new(local.X, local.Y));

    private IObservable<Unit> Drop(GatherPlacePresenter place)
    {
        var model = town!.Model.Value;
        (IsTutorialUseGatherHelpCharacter, room) = (false, place.SupriPosition);
        DragDropInfomation.ShowInPlace(false);
        supri.SetSkeletonColor(new(1, 1, 1, 0));
        return NavigationService.Current.NavigateWithWaitResultAsync<int?>(new SelectGatherCrystalPopupSceneArgs(place.GatherId, model), keepCurrentScene: true)
            .SelectMany(crystalId => crystalId is { } id
                ? model.BeginCharacterHelp(place.GatherId, id).Do(_ => supri.SupriAction.VoicePlayer.Play("spv_006"))
                : Observable.ReturnUnit());
    }

    /// <summary>The player can go on when the pet has found its place.</summary>
    private void Settle()
    {
        isPlaced = false;
        supri.SetSkeletonColor(Color.White);
        Observable.ReturnUnit().Delay(RestSeconds).Subscribe(_ => shared.CanUserInput.Value = true).AddTo(LifetimeDisposables);
    }

    /// <summary>Sends the pet to where the server says it is.</summary>
    private void SetAction()
    {
        isPlaced = true;
        var help = Help;
        room = help is null ? this : town!.GatherPlaces[help.GatherId].SupriPosition;
        supri.SetScale(help is null ? HomeScale : WorkScale);
        supri.SortingOrder = 20;
        helpRemainTime.Text = help is null ? "史普利" : GatherModel.RemainingUntil(help.FinalizableTime);
        foreach (var place in town!.GatherPlaces.Values)
        {
            place.SupriPosition.ShowInPlace(place.GatherId == help?.GatherId);
        }

        if (help is null)
        {
            supri.SupriAction.ReadyAction();
        }
        else
        {
            supri.SupriAction.Action(help.GatherId, forceWork: false);
        }
    }

    private void ShowTarget(GatherPlacePresenter? target)
    {
        foreach (var place in town!.GatherPlaces.Values)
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
