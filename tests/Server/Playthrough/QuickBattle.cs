using System.Reactive.Linq;
using Server.Tests.Battles;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.Responses.Battle;

namespace Server.Tests.Playthrough;

/// <summary>A player's quest battles, through the calls of the party screen and the battle, but without waiting for the clock.</summary>
/// <param name="client">The player's.</param>
/// <param name="server">Where they are fought.</param>
/// <param name="isAttentive">Whether the player does what the lessons teach. Otherwise it fights on auto.</param>
internal sealed class QuickBattle(GameClient client, GameServer server, bool isAttentive = false)
{
    /// <summary>What a wave's opening and end take on screen.</summary>
    private static readonly TimeSpan perWave = TimeSpan.FromSeconds(6);

    /// <summary>None without the stamina or ticket that it takes.</summary>
    public async Task<(BattleResultResponse Result, TimeSpan Length)?> FightAsync(QuestKey quest, RoleType role, int deckId)
    {
        var service = client.Service<IQuest>();
        var permit = await service.CheckApAndRegisterQuestBattleExecutingAsync(client.Uid, quest.Id, quest.Difficulty, QuestStartType.New, null, null).Reply;
        if (permit.Status != QuestApStatus.Enough)
        {
            return null;
        }

        var party = await service.GetQuestCpuPlayersAsync(quest.Id, quest.Difficulty, role).Reply;
        await client.ConnectAsync();
        var hub = client.Hub<IQuestBattleFieldHub>();
        var created = await hub.CreateBattleFieldAsync(new()
        {
            QuestId = quest.Id,
            Difficulty = quest.Difficulty,
            HostUid = client.Uid,
            JoinRequests = [new() { Uid = client.Uid, RoleType = role, DeckId = deckId, IsAuto = true, QuestStartType = QuestStartType.New, RequestPosition = party.PlayerPosition }],
            CpuPlayers = [.. party.CpuPlayerPositions.Select(static cpu => new QuestBattleCpuPlayerRequest
            {
                CpuPlayerId = cpu.CpuPlayer.CpuPlayerId,
                Level = cpu.CpuPlayer.Level,
                RequestPosition = cpu.Position,
            })],
        }).Reply;
        Assert.True(created.IsSuccess, created.ErrorMessage?.Message);
        await hub.PreparedForGameStartAsync().Reply;

        // Where a mission asks for a fight by hand, it begins so.
        await hub.SetAutoAndReserveSkillAsync(true, []).Reply;
        var field = server.Get<BattleFields>().Find<QuestField>(created.BattleFieldId)!;
        await PlayAsync(field, field.SeatOf(client.Uid)!);
        var length = TimeSpan.FromMilliseconds(field.Simulation.GlobalNow) + (perWave * (field.Battle.WaveIndex + 1));
        return (await client.Service<IBattle>().CommitAndGetResultAsync().Reply, length);
    }

    /// <summary>Answers at once whatever the field asks. Where its time stands still, it waits for the server to save.</summary>
    private async Task PlayAsync(QuestField field, Seat seat)
    {
        var hand = isAttentive ? new AttentiveHand(seat.Player) : null;
        while (!field.IsClosed)
        {
            var before = field.Simulation.GlobalNow;
            field.Step();
            field.Do(() =>
            {
                if (seat.Question is { } question)
                {
                    field.Answer(seat, question.Type, question.Id);
                }
                else
                {
                    hand?.Act();
                }
            });
            if (field.Simulation.GlobalNow == before)
            {
                await Task.Yield();
            }
        }
    }
}
