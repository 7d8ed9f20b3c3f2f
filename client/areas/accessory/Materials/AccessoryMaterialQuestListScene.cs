/*
 * Shows the quests that came with the scene's arguments, by difficulty. InitializeCore ties the
 * tabs, the rows and the order button to one model; Fill then hands the model the quests and
 * selects the tab of the difficulty it answers with. From there on, each tab change makes the
 * model rebuild its rows.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryMaterialQuestListSceneArgs(AccessoryMaterialQuestListResponse[] questListResponse) : SolvaneSceneArgsBase(SceneNames.AccessoryMaterialQuestList)
{
    public AccessoryMaterialQuestListResponse[] QuestListResponse => questListResponse;
}

/// <summary>The quests that drop a material, with a tab for each difficulty.</summary>
public sealed class AccessoryMaterialQuestListScene : CrafterSceneBase
{
    private readonly AccessoryMaterialQuestList model = new();

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    [Stored]
    public QuestListPresenter QuestList { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public Button OrderButton { get; set; } = null!;

    [Stored]
    public TextElement OrderText { get; set; } = null!;

    public override bool HasHeader => true;

    public override bool UseDefaultTransitionAnimation => true;

    protected override void InitializeCore()
    {
        TabGroupPresenter.Initialize(0, SceneShared);
        QuestList.Initialize(model.ListModels, SceneShared);
        // The first value is dropped, as the model has no quests until Fill.
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(tab =>
        {
            // The index is cast as it is, so the tabs must stand in the order of the enum's
            // values: tab 2 shows the difficulty whose value is 2.
            model.ChangeList((QuestDifficulty)tab);
            ScrollViewer.ResetScrollPosition(forceUpdate: true);
        }).AddTo(LifetimeDisposables);
        OrderButton.SubscribeTap(CanUserInput, model.ChangeShowingOrder).AddTo(LifetimeDisposables);
        model.IsShowMission.SubscribeToText(OrderText, static isShown => (isShown ? Term.Quest.ClearReward : Term.Quest.QuestMissionTitle).GetTerm()).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Refresh runs first, as its result is the tab to select. The forced notification is for a tab
    /// that is already selected, where the scroll position must be reset too.
    /// </summary>
    protected override void Fill(Arrival arrival) =>
        TabGroupPresenter.SetTabIndex((int)model.Refresh(((AccessoryMaterialQuestListSceneArgs)RawArg!).QuestListResponse), isForceNotify: true);
}
