using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

// What is called from place to place, and the deeds that the server tells everybody of.
public abstract partial class GuildFieldBase<TField, TFrameResponse, TState>
{
    private static readonly GoisuId[] achievements = [GoisuId.GreatComeback, GoisuId.SuperDamage, GoisuId.AceKiller, GoisuId.DancingAll];

    public override IObservable<ShoutMessageBase> GetShoutObservable() => GetNewChatMessageObservable()
        .Where(static entry => entry.Type == ChatMessageType.EmphaticText)
        .Select(static entry => new GuildBattleShoutMessage(
            entry.UserName, entry.RoomId.ChatRoomIdType, entry.IsEmphaticButOtherField, entry.Body as TextMessageBodyResponse));

    public IObservable<ShoutMessageBase> GetFeedObservable() => guildService.OnGuildFeed().Select(CreateFeedMessage).OfType<ShoutMessageBase>();

    /// <summary>None for a record that lacks what its text needs.</summary>
    private GuildBattleFeedMessage? CreateFeedMessage(GuildBattleFeedResponse feed)
    {
        var isOtherField = feed.Field != RoomType;
        var isEnemy = feed is { GoisuId: GoisuId.TeamKill, Args: [not 0, ..] };
        var text = feed switch
        {
            { GoisuId: GoisuId.ChainKill, Args: [var count, ..] } => $"{count}連斬",
            { GoisuId: GoisuId.TeamKill, Args: [not 0, ..] } => "對手公會達成隊伍連斬，產生增益效果",
            { GoisuId: GoisuId.TeamKill, Args: [_, ..] } => isOtherField ? "達成隊伍連斬，產生增益效果" : "達成隊伍連斬，於其他戰場產生增益效果",
            { GoisuId: GoisuId.ChainKill or GoisuId.TeamKill or GoisuId.GuildBattleStart or GoisuId.GuildBattleEnd } => null,
            { GoisuId: GoisuId.AllRampage } => "全員同時達成無雙",
            { GoisuId: var id } => achievements.Contains(id) ? $"{id.ToLabelName()}達成" : id.ToLabelName(),
        };
        return text is null ? null : new GuildBattleFeedMessage(
            feed.Field.ToTerm().GetTerm(),
            feed.Field,
            isOtherField,
            new TextMessageBodyResponse { Text = $"{feed.Subject}{text}！" },
            feed.GoisuGrade,
            feed.Point,
            isEnemy);
    }
}
