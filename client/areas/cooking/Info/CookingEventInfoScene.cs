using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingEventInfoSceneArgs(CookingModel model) : SolvaneSceneArgsBase(SceneNames.CookingEventInfo)
{
    public CookingModel Model => model;
}

/// <summary>The event at a glance: when it is, how good the pot has become, and what the player has to put in. It stays open after the event.</summary>
public sealed class CookingEventInfoScene : CookingSceneBase
{
    private const int HelpArticle = 1500010;

    [Stored]
    public ImagePanel HeaderImage { get; set; } = null!;

    [Stored]
    public TextElement EventSpanText { get; set; } = null!;

    [Stored]
    public Button TutorialButton { get; set; } = null!;

    [Stored]
    public CookingPlayerNextRewardInfoPresenter PlayerInfo { get; set; } = null!;

    [Stored]
    public Button RewardButton { get; set; } = null!;

    [Stored]
    public Button MemberButton { get; set; } = null!;

    [Stored]
    public TextElement PotNameText { get; set; } = null!;

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public CookingPotImagePresenter PotImage { get; set; } = null!;

    [Stored]
    public ImageGaugePresenter PotRankGauge { get; set; } = null!;

    [Stored]
    public CookingEventInfoUserMaterialPresenter[] MaterialInfos { get; set; } = [];

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override bool HasFooter => true;

    public override bool HasUniqueBackButton => true;

    private CookingModel Model => ((CookingEventInfoSceneArgs)RawArg!).Model;

    public override void OnReady(NavigationOptions options)
    {
        Model.IsInKitchen = true;
        base.OnReady(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options) => base.Leave(options).Do(_ => Model.LeaveKitchen());

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => base.ArriveAsync(arrival)
        .SelectMany(static _ => CookingAssets.HeaderAsync("header_info"))
        .Do(picture => HeaderImage.Sprite = picture)
        .SelectMany(_ => PotImage.UpdateAllImage(Model.PotTypeId.Value, Model.PotJewelCount.Value));

    protected override void Fill(Arrival arrival)
    {
        EventSpanText.Text = string.Format(DateTimeFormatExtension.FormatCulture, "{0:M/d(ddd)HH:mm} ～ {1:M/d(ddd)HH:mm}", Model.FromDate.Value, Model.ToDate.Value);
        (PotNameText.Text, LevelText.Text) = (Model.PotName.Value, $"Lv{Model.PotLevel.Value}");
        PlayerInfo.UpdateInfo(Model);
        PotRankGauge.Initialize(Model.PotRank, SceneShared);
        Array.ForEach(MaterialInfos, row => row.Initialize(Model, SceneShared));
    }

    protected override void InitializeCore()
    {
        HelpPromptButtonPresenter.Initialize(HelpArticle, SceneShared);
        PlayerInfo.Initialize(Unit.Default, SceneShared);
        BindClick(TutorialButton, () => Model.ShowTutorial());
        BindClick(RewardButton, () => Navigation.NavigateAsync(new CookingRewardListSceneArgs(Model), keepCurrentScene: true));
        BindClick(MemberButton, () => Navigation.NavigateAsync(new CookingMemberListSceneArgs(Model), keepCurrentScene: true));
        BindClick(CloseButton, () => GlobalBack(GlobalBackType.TitleBar));
    }
}

/// <summary>What the player has of a category, and the way to where more is found.</summary>
public sealed class CookingEventInfoUserMaterialPresenter : SolvanePresenterBase<CookingModel>
{
    [Stored]
    public CookingMaterialCategory Category { get; set; }

    [Stored]
    public TextElement GuildNumText { get; set; } = null!;

    [Stored]
    public TextElement UnionNumText { get; set; } = null!;

    [Stored]
    public Button SelectQuestButton { get; set; } = null!;

    private SerialDisposable Following => field ??= new SerialDisposable().AddTo(LifetimeDisposables);

    /// <summary>May be called again with another model.</summary>
    public override void Initialize(CookingModel argument, SceneSharedParameters sceneShared)
    {
        Following.Disposable = new CompositeDisposable(
            Count(forUnion: false).SubscribeToText(GuildNumText),
            Count(forUnion: true).SubscribeToText(UnionNumText),
            argument.EventStatus.Select(static status => status == CookingEventStatus.Running).SubscribeToShowInPlace(SelectQuestButton),
            SelectQuestButton.SubscribeClick(sceneShared.CanUserInput, () => argument.SearchCookingMaterialDropQuestListAndNavigate(Category)));

        IObservable<string> Count(bool forUnion) => argument.CategorizedUserMaterials[(Category, CookingRank.N, forUnion)].Num
            .CombineLatest(argument.CategorizedUserMaterials[(Category, CookingRank.R, forUnion)].Num, static (normal, rare) => $"N{normal} R{rare}");
    }
}
