using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>Words for the deeds of which all places of a guild battle hear.</summary>
public static class GuildFeeds
{
    private static readonly GoisuId[] achievements = [GoisuId.GreatComeback, GoisuId.SuperDamage, GoisuId.AceKiller, GoisuId.DancingAll];

    /// <summary>None for a record that lacks what its text needs.</summary>
    /// <param name="feed">The deed.</param>
    /// <param name="ownField">The room of the place where the user stands.</param>
    public static GuildBattleFeedMessage? CreateMessage(GuildBattleFeedResponse feed, ChatRoomIdType ownField)
    {
        var isOtherField = feed.Field != ownField;
        var isEnemy = feed is { GoisuId: GoisuId.TeamKill, Args: [not 0, ..] };
        var text = feed switch
        {
            { GoisuId: GoisuId.ChainKill, Args: [var count, ..] } => $"{count}連斬",
            { GoisuId: GoisuId.TeamKill, Args: [not 0, ..] } => "對手公會達成隊伍連斬，產生增益效果",
            { GoisuId: GoisuId.TeamKill, Args: [_, ..] } => isOtherField ? "達成隊伍連斬，產生增益效果" : "達成隊伍連斬，於其他戰場產生增益效果",
            { GoisuId: GoisuId.ChainKill or GoisuId.TeamKill or GoisuId.GuildBattleStart or GoisuId.GuildBattleEnd } => null,
            { GoisuId: GoisuId.AllRampage } => "全員同時達成無雙",
            { GoisuId: var id } => achievements.Contains(id) ? $"{id.ToLabelText()}達成" : id.ToLabelText(),
        };
        return text is null ? null : new(
            feed.Field.ToTerm().GetTerm(), feed.Field, isOtherField, new() { Text = $"{feed.Subject}{text}！" }, feed.GoisuGrade, feed.Point, isEnemy);
    }
}
