using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Enums;
using Solvane.Share.Logics;

namespace Client.Tests.Battle;

public sealed class GuildFeedTests
{
    public GuildFeedTests() => TermCache.Instance.Load();

    [Theory]
    [InlineData(GoisuId.ChainKill, 12, ChatRoomIdType.GuildBattleFieldA, "王牌戰場 小明12連斬！")]
    [InlineData(GoisuId.TeamKill, 0, ChatRoomIdType.GuildBattleFieldA, "王牌戰場 小明達成隊伍連斬，於其他戰場產生增益效果！")]
    [InlineData(GoisuId.TeamKill, 0, ChatRoomIdType.GuildBattleFieldC, "B戰場 小明達成隊伍連斬，產生增益效果！ elsewhere")]
    [InlineData(GoisuId.TeamKill, 1, ChatRoomIdType.GuildBattleFieldA, "王牌戰場 小明對手公會達成隊伍連斬，產生增益效果！ enemy")]
    [InlineData(GoisuId.AceKiller, null, ChatRoomIdType.GuildBattleFieldD, "C戰場 小明王牌殺手達成！ elsewhere")]
    [InlineData(GoisuId.NiceHeal, null, ChatRoomIdType.GuildBattleFieldA, "王牌戰場 小明優秀回復！")]
    [InlineData(GoisuId.ChainKill, null, ChatRoomIdType.GuildBattleFieldA, null)]
    [InlineData(GoisuId.GuildBattleStart, null, ChatRoomIdType.GuildBattleFieldA, null)]
    public void A_deed_is_told_where_it_happened_and_whose_it_is(GoisuId deed, int? argument, ChatRoomIdType field, string? expected)
    {
        var message = GuildFeeds.CreateMessage(
            new() { GoisuId = deed, Field = field, Subject = "小明", Args = argument is { } number ? [number] : null! }, ChatRoomIdType.GuildBattleFieldA);

        Assert.Equal(expected, message is null ? null : $"{message.Name} {message.Body}{(message.IsOtherField ? " elsewhere" : "")}{(message.IsEnemy ? " enemy" : "")}");
    }
}
