using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Gather.Scenes;
using Solvane.Quorin.Areas.Item.Scenes;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>The ways to grow stronger.</summary>
public sealed class EquipGrowMenuScene : EquipSubMenuSceneBase
{
    [Stored]
    public Button GrowButton { get; set; } = null!;

    [Stored]
    public Button GrowBulkButton { get; set; } = null!;

    [Stored]
    public Button SkillGrowButton { get; set; } = null!;

    [Stored]
    public Button EvolutionButton { get; set; } = null!;

    [Stored]
    public Button JobButton { get; set; } = null!;

    [Stored]
    public Button AccessoryButton { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    protected override IEnumerable<(Button, Func<SceneArgsBase>)> Entries =>
    [
        (GrowButton, static () => new CharacterGrowSceneArgs()),
        (GrowBulkButton, static () => new CharacterGrowBulkSceneArgs()),
        (SkillGrowButton, static () => new CharacterSkillGrowSceneArgs()),
        (EvolutionButton, static () => new CharacterEvolutionSceneArgs()),
        (JobButton, CreateJobBoardArgs),
        (AccessoryButton, static () => new AccessoryMixBaseSelectSceneArgs()),
    ];

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SetOpen(AccessoryButton, Tutorial.IsAccessoryTutorialEnd);
        return base.Enter(options).Do(_ => NavigateMainTutorial().Subscribe().AddTo(LifetimeDisposables));
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        TutorialNavigator.Initialize(Unit.Default);
    }

    private static JobBoardSceneArgs CreateJobBoardArgs() =>
        new() { TargetJobId = ApplicationContext.Current.User.DeckManager.GetCurrentDeck().Job.JobId, CanChangeRole = true };

    private IObservable<Unit> NavigateMainTutorial() =>
        Tutorial.IsJobGrowTutorial ? PointAt(TutorialNavigator, JobButton, null, CreateJobBoardArgs)
        : Tutorial.IsCharacterGrowTutorial ? PointAt(
            TutorialNavigator, GrowButton, new("角色強化", "本次要強化角色，\n前往角色強化吧", VerticalAlignment.Center), static () => new CharacterGrowSceneArgs())
        : TutorialNavigator.HideStepAsync();
}

/// <summary>The lists of what the player has.</summary>
public sealed class EquipListMenuScene : EquipSubMenuSceneBase
{
    [Stored]
    public Button CharacterListButton { get; set; } = null!;

    [Stored]
    public Button AccessoryListButton { get; set; } = null!;

    [Stored]
    public Button ItemListButton { get; set; } = null!;

    protected override IEnumerable<(Button, Func<SceneArgsBase>)> Entries =>
    [
        (CharacterListButton, static () => new CharacterListSceneArgs()),
        (AccessoryListButton, static () => new AccessoryListSceneArgs()),
        (ItemListButton, static () => new EquipItemListMenuSceneArgs()),
    ];

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SetOpen(AccessoryListButton, Tutorial.IsAccessoryTutorialEnd);
        return base.Enter(options);
    }
}

/// <summary>The lists of materials, items and tickets.</summary>
public sealed class EquipItemListMenuScene : EquipSubMenuSceneBase
{
    [Stored]
    public Button AccessoryMaterialButton { get; set; } = null!;

    [Stored]
    public Button GrowMaterialButton { get; set; } = null!;

    [Stored]
    public Button CollectingBallButton { get; set; } = null!;

    [Stored]
    public Button UserbleItemButton { get; set; } = null!;

    [Stored]
    public Button TicketButton { get; set; } = null!;

    protected override SceneArgsBase WayOut => new EquipListMenuSceneArgs();

    protected override IEnumerable<(Button, Func<SceneArgsBase>)> Entries =>
    [
        (AccessoryMaterialButton, static () => new AccessoryMaterialListSceneArgs()),
        (GrowMaterialButton, static () => new CharacterGrowMaterialListSceneArgs()),
        (CollectingBallButton, static () => new GatherCrystalListSceneArgs()),
        (UserbleItemButton, static () => new ItemListSceneArgs()),
        (TicketButton, static () => new QuestTicketListSceneArgs()),
    ];
}

/// <summary>The three parts of a deck.</summary>
public sealed class EquipEditMenuScene : EquipSubMenuSceneBase
{
    [Stored]
    public Button DeckButton { get; set; } = null!;

    [Stored]
    public Button JobButton { get; set; } = null!;

    [Stored]
    public Button AccessoryEditButton { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    protected override IEnumerable<(Button, Func<SceneArgsBase>)> Entries =>
    [
        (DeckButton, static () => new DeckEditSceneArgs()),
        (JobButton, static () => new DeckEditSceneArgs(DeckTabType.Job)),
        (AccessoryEditButton, static () => new DeckEditSceneArgs(DeckTabType.Accessory)),
    ];

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SetOpen(AccessoryEditButton, Tutorial.IsAccessoryTutorialEnd || Tutorial.IsAccessoryEditTutorial);
        return base.Enter(options).Do(_ => NavigateTutorial().Subscribe().AddTo(LifetimeDisposables));
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        TutorialNavigator.Initialize(Unit.Default);
    }

    private IObservable<Unit> NavigateTutorial() =>
        Tutorial.MainTutorialStatus == MainTutorialStatus.CharacterDeckEdit ? Teach(DeckButton, "牌組編成", "把剛剛獲得的已強化角色\n加入牌組吧")
        : Tutorial.IsAccessoryEditTutorial ? Teach(AccessoryEditButton, "飾品編成", "把剛剛生產、合成的飾品\n加入牌組吧")
        : TutorialNavigator.HideStepAsync();

    private IObservable<Unit> Teach(Button entry, string title, string body) =>
        PointAt(TutorialNavigator, entry, new(title, body, VerticalAlignment.Center), static () => new TutorialDeckEditSceneArgs());
}
