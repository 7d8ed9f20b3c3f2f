/*
 * Holds the two questions that a touched visitor leads to: whether to welcome them, and where they
 * shall work. The second shares one selected property among its buttons: a tap writes the button's
 * id into it, and each button shows its panel when the id is its own. The popup answers with the
 * id selected at the moment of consent.
 */
using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Responses.Gather;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class FoundVisitorPopupSceneArgs(ExpeditionStatusResponse expeditionStatus) : PopupSceneArgsBase(SceneNames.FoundVisitor)
{
    public ExpeditionStatusResponse ExpeditionStatus => expeditionStatus;
}

public sealed class FoundVisitorPopupScene : TownsmanPopupSceneBase<FoundVisitorPopupSceneArgs>
{
    [Stored]
    private TextElement voice = null!;

    /// <summary>
    /// A boxed bool, as the caller reads the answer through PopupAsync&lt;bool&gt;.
    /// </summary>
    protected override object Refusal => false;

    protected override object Consent => true;

    protected override void Fill(FoundVisitorPopupSceneArgs args)
    {
        var visit = args.ExpeditionStatus;
        Ask(visit.VisitorUser, Term.Gather.FoundVisitorMessage);
        // A visitor without a greeting, null or empty, speaks the default one.
        voice.Text = string.IsNullOrEmpty(visit.Message) ? Term.Gather.HelpMessageDefault.GetTerm() : visit.Message;
    }
}

public sealed class SelectVisitorHelpGatherPlaceSceneArgs(GatherModel model, ExpeditionStatusResponse expeditionStatus) : PopupSceneArgsBase(SceneNames.SelectVisitorHelpGatherPlace)
{
    public GatherModel Model => model;

    public ExpeditionStatusResponse ExpeditionStatus => expeditionStatus;
}

/// <summary>Answers with the place where a visitor shall work, or with nothing.</summary>
public sealed class SelectVisitorHelpGatherPlaceScene : TownsmanPopupSceneBase<SelectVisitorHelpGatherPlaceSceneArgs>
{
    private readonly ReactiveProperty<GatherId> selected = new(GatherId.Mine);

    [Stored]
    private GatherSelectButtonPresenter[] gatherSelectButtons = [];

    /// <summary>
    /// Null stands for no choice, which is why the caller asks for a nullable GatherId. Mine as a
    /// refusal would send the visitor to work.
    /// </summary>
    protected override object? Refusal => null;

    protected override object Consent => selected.Value;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Array.ForEach(gatherSelectButtons, button => button.Initialize(selected, SceneShared));
    }

    protected override void Fill(SelectVisitorHelpGatherPlaceSceneArgs args)
    {
        // Goes back to Mine at each filling, so that the choice made for one visitor does not
        // carry over to the next.
        selected.Value = GatherId.Mine;
        Ask(args.ExpeditionStatus.VisitorUser, Term.Gather.SelectHelpGatherPlaceMessage);
        Array.ForEach(gatherSelectButtons, button => button.ShowPlace(args.Model.GatherPlaces[button.GatherId].Value));
    }
}

public sealed class GatherSelectButtonPresenter : SolvanePresenterBase<ReactiveProperty<GatherId>>
{
    [Stored]
    private DynamicImage gatherPlace = null!;

    [Stored]
    private UIElement selectPanel = null!;

    [Stored]
    private TextElement placeName = null!;

    [Stored]
    private TextElement level = null!;

    /// <summary>
    /// The place this button stands for. It has to be a key of the model's GatherPlaces and of the
    /// master cache, since both are looked up by it.
    /// </summary>
    [Stored]
    public GatherId GatherId { get; set; }

    public override void Initialize(ReactiveProperty<GatherId> selected, SceneSharedParameters sceneShared)
    {
        selected.Subscribe(id => selectPanel.ShowInPlace(id == GatherId)).AddTo(LifetimeDisposables);
        GetComponent<Button>()!.SubscribeTap(sceneShared.CanUserInput, () => selected.Value = GatherId).AddTo(LifetimeDisposables);
    }

    public void ShowPlace(GatherPlaceResponse place)
    {
        // The picture follows the grown level, while the text below shows the place's own level.
        gatherPlace.Bind(GatherMasterCache.AssetByGatherIdAndGrownLevel(GatherId, place.GrownLevel)!);
        (placeName.Text, level.Text, level.Source!.Color) = (GatherMasterCache.ByGatherId[GatherId].Name, $"Lv{place.Level}", GatherModel.GatherColor(GatherId));
    }
}
