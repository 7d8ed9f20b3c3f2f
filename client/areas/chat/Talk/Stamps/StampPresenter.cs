/*
 * Shows the player's stamps page by page. Stamps and selected tab are combined, so a change of
 * either picks the stamps whose Page equals the tab's index and deals them to the single
 * StampList.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The player's palette of stamps, a tab for each page.</summary>
public sealed class StampPresenter : SolvanePresenterBase<StampArgument>
{
    private StampArgument argument = null!;

    [Stored]
    public TabGroupPresenter TabGroup { get; set; } = null!;

    [Stored]
    public StampCollectionPresenter StampList { get; set; } = null!;

    /// <summary>Stands on a page without stamps.</summary>
    [Stored]
    public UIElement? EmptyPanel { get; set; }

    public override void Initialize(StampArgument presenterArgument, SceneSharedParameters sceneShared)
    {
        argument = presenterArgument;
        TabGroup.Initialize(0, sceneShared);
        StampList.Initialize(new([], argument), sceneShared);
        argument.Stamp.PagedStamps
            .CombineLatest(TabGroup.SelectedTabIndex, static (stamps, page) => Array.FindAll(stamps, stamp => stamp.Page == page))
            .Subscribe(page =>
            {
                StampList.ReplaceModel(new(page, argument));
                // TrueForAll is also true for an empty array, so the notice covers a page without
                // entries as well as one whose entries have id 0.
                EmptyPanel?.Show(Array.TrueForAll(page, static place => place.Stamp.Master.StampId == 0));
            })
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Needs Initialize first. The elements hold this same argument and read its client only on a
    /// tap, so nothing is rebuilt.
    /// </summary>
    public void UpdateChatRoomClient(ChatRoomClient newClient) => argument.ChatClient = newClient;
}
