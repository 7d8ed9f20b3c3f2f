/*
 * Moves one ChatRoomClient between the screen's own room, the guild's and the union's. Initialize
 * wires the tabs and must come first, since SelectTab reads the arguments it stores. Refresh loads
 * the guild and decides which tabs are visible, and SelectTab marks a tab and switches the room.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public enum TalkRoomTabCategory
{
    /// <summary>The room of the screen that the tabs stand on.</summary>
    Battle,
    Guild,
    Union,
}

public sealed record TalkRoomTabPresenterArgs(ChatRoomClient ChatRoomClient, IReadOnlyReactiveProperty<ChatRoomId> BattleChatRoomId, ChatMessageLogState ChatMessageLogState);

/// <summary>Turns a chat panel from its screen's own room to the guild's or the union's.</summary>
public sealed class TalkRoomTabPresenter : SolvanePresenterBase<TalkRoomTabPresenterArgs>
{
    private TalkRoomTabPresenterArgs args = null!;
    /// <summary>
    /// Starts as Battle, the enum's zero value, so on a new presenter SelectTab for Battle returns
    /// at once unless forceReset is set.
    /// </summary>
    private TalkRoomTabCategory selectedCategory;

    [Stored]
    public TabElementPresenter BattleTab { get; set; } = null!;

    [Stored]
    public TabElementPresenter GuildTab { get; set; } = null!;

    [Stored]
    public TabElementPresenter UnionTab { get; set; } = null!;

    private static GuildModel Guild => GuildModel.Instance();

    private (TalkRoomTabCategory, TabElementPresenter)[] Tabs =>
        [(TalkRoomTabCategory.Battle, BattleTab), (TalkRoomTabCategory.Guild, GuildTab), (TalkRoomTabCategory.Union, UnionTab)];

    public override void Initialize(TalkRoomTabPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        args = presenterArgument;
        foreach (var (category, tab) in Tabs)
        {
            tab.Initialize(category == selectedCategory, sceneShared);
            tab.Button.SubscribeClick(sceneShared.CanUserInput, () => SelectTab(category, forceReset: false)).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>Asks for the player's guild, and shows the tabs that lead anywhere.</summary>
    public IObservable<Unit> Refresh() => Guild.Initialize(true).SelectMany(_ =>
    {
        this.Show(!Guild.IsIndependents.Value);
        UnionTab.Show(Guild.Union.Value is not null);
        return SelectTab(TalkRoomTabCategory.Battle, forceReset: false);
    });

    /// <param name="forceReset">Opens the room even if its tab is selected.</param>
    public IObservable<Unit> SelectTab(TalkRoomTabCategory category, bool forceReset)
    {
        if (category == selectedCategory && !forceReset)
        {
            return Observable.ReturnUnit();
        }

        // Set before the switch is done, so a second tap on the same tab in the meantime does not
        // start another.
        selectedCategory = category;
        foreach (var (other, tab) in Tabs)
        {
            tab.IsActive.Value = other == category;
        }

        // A guild or union that is missing fails its guard and falls to the last arm, the screen's
        // own room. That id is read here, so a later change of it takes effect only with another
        // selection.
        var roomId = category switch
        {
            TalkRoomTabCategory.Guild when Guild.GuildStatus.Value is { } guild => ChatRoomId.Guild(guild.GuildId.Value),
            TalkRoomTabCategory.Union when Guild.Union.Value is { } union => ChatRoomId.GuildUnion(union.Id),
            _ => args.BattleChatRoomId.Value,
        };
        // The log is prepared before the client changes rooms, and becomes ready only when the
        // switch delivers its result.
        args.ChatMessageLogState.Prepare();
        return args.ChatRoomClient.SwitchRoomAsync(roomId, withMember: false, forceLatest: false).Do(_ => args.ChatMessageLogState.Ready()).ToUnit();
    }
}
