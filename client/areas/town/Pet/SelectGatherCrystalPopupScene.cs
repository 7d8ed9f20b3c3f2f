using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Gather;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class SelectGatherCrystalPopupSceneArgs(GatherId gatherId, GatherModel model) : PopupSceneArgsBase(SceneNames.SelectGatherCrystalPopup)
{
    public GatherId GatherId => gatherId;

    public GatherModel Model => model;
}

/// <summary>Asks what the pet shall be fed. The answer is the crystal's id, or nothing.</summary>
public sealed class SelectGatherCrystalPopupScene : ArgumentPopupSceneBase<SelectGatherCrystalPopupSceneArgs>
{
    private readonly ReactiveProperty<int> selectedCrystalId = new();

    [Stored]
    private DynamicImage gatherPlace = null!;

    [Stored]
    private TextElement targetPlaceName = null!;

    [Stored]
    private PanelBase crystals = null!;

    [Stored]
    private GatherCrystalPresenter itemPresenter = null!;

    [Stored]
    public Button NGButton { get; set; } = null!;

    [Stored]
    public Button OKButton { get; set; } = null!;

    private static bool IsLesson => ApplicationContext.Current.Tutorial!.IsSpriTutorial;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (IsLesson)
        {
            var lesson = new ScreenLesson(this);
            lesson.Begin(
                lesson.Tell(new("幫手史普利", "餵史普利吃東西的話，牠就會非常起勁\n餵些東西給牠吧", VerticalAlignment.Center)),
                lesson.AskFor(() => OKButton),
                ScreenLesson.Do(() => FeedAsync().Subscribe()));
        }
    }

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(NGButton, static () => CloseAsync());
        OKButton.SubscribeClick(SceneShared.CanUserInput, FeedAsync).AddTo(LifetimeDisposables);
    }

    protected override bool CanGlobalBackCore() => NGButton.Interactable;

    protected override void Fill(SelectGatherCrystalPopupSceneArgs args)
    {
        NGButton.SetInteractableWithSwitchPattern(!IsLesson);
        gatherPlace.Bind(GatherMasterCache.AssetByGatherIdAndGrownLevel(args.GatherId, args.Model.GatherPlaces[args.GatherId].Value.GrownLevel)!);
        (targetPlaceName.Text, targetPlaceName.Source!.Color) = (GatherMasterCache.ByGatherId[args.GatherId].Name, GatherModel.GatherColor(args.GatherId));
        selectedCrystalId.Value = args.Model.Crystals.Value.First(static crystal => crystal.IsInfinity).Id;
        crystals.Clear();
        crystals.Refill(itemPresenter, args.Model.Crystals.Value, (view, crystal) => view.Initialize((crystal, selectedCrystalId), SceneShared));
    }

    private IObservable<Unit> FeedAsync() => CloseAsync(selectedCrystalId.Value);
}

public sealed class GatherCrystalPresenter : SolvanePresenterBase<(GatherCrystalResponse Crystal, ReactiveProperty<int> SelectedCrystalId)>
{
    private const int MostShown = 999;

    [Stored]
    private DynamicImage icon = null!;

    [Stored]
    private TextElement nameText = null!;

    [Stored]
    private TextElement num = null!;

    [Stored]
    private UIElement selectedPanel = null!;

    public override void Initialize((GatherCrystalResponse Crystal, ReactiveProperty<int> SelectedCrystalId) argument, SceneSharedParameters sceneShared)
    {
        var (crystal, selected) = argument;
        var isUsable = crystal.IsInfinity || crystal.Num > 0;
        var trigger = GetComponent<ObservableLongPointerDownTrigger>()!;
        icon.Bind(IconResources.GetIconSpriteAsync(GatherCrystalMasterCache.ByCrystalId[crystal.Id]));
        icon.Image.Color = isUsable ? Color.White : new(1, 1, 1, 0.6f);
        (nameText.Text, num.Text) = (crystal.Name, crystal.IsInfinity ? $"x  {Term.Gather.Infinity.GetTerm()}" : $"x{Math.Min(crystal.Num, MostShown)}");
        selected.Subscribe(id => selectedPanel.ShowInPlace(id == crystal.Id)).AddTo(LifetimeDisposables);
        trigger.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            SolvaneAudioPlayer.SE.Play("SE_0007");
            selected.Value = isUsable ? crystal.Id : selected.Value;
            return Observable.ReturnUnit();
        }).AddTo(LifetimeDisposables);
        trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => SolvaneObjectBase.Create(crystal.SolvaneObject).NavigateToPopupInfo(false)).AddTo(LifetimeDisposables);
    }
}
