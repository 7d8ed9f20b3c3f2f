/*
 * Fills the popup with a banner row for each entry of SelectableQuestAll, in the order the cache
 * gives them.
 */
using Solvane.Quorin.Areas.Quest.Presenters.EventSelection;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Lets the player choose today's event. Answers with its record, as the server now has it.</summary>
public sealed class DailyEventQuestSelectionPopupScene : ArgumentPopupSceneBase<DailyEventQuestSelectionPopupSceneArgs>
{
    [Stored]
    public PanelBase BannerList { get; set; } = null!;

    [Stored]
    public EventQuestBannerPresenter Template { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(CancelButton);

    /// <summary>
    /// Reads the cache as it stands and fetches nothing, so a fetch must have ended before for the
    /// list to be current. Until the first one the cache holds an empty array, not null.
    /// </summary>
    protected override void Fill(DailyEventQuestSelectionPopupSceneArgs args) =>
        BannerList.Refill(Template, EventAndTicketQuestGroupCache.SelectableQuestAll, (row, quest) => row.Initialize(new DailyEventQuestBanner(quest), SceneShared));
}
