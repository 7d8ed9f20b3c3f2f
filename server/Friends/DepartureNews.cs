using Solvane.Server.Battles;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>Tells friends who stayed behind that a party has left for a battle.</summary>
internal sealed class DepartureNews(Players players, QuestBook quests, Outbox outbox) : IHears<QuestBattleCreated>
{
    public void Hear(QuestBattleCreated happening)
    {
        var battle = happening.Battle;
        if (battle.LobbyRoomId is null || players.Peek(battle.HostUid) is not { } host)
        {
            return;
        }

        var message = $"{host.Name}帶隊出發，去「{quests.FindBattle(battle.Quest)!.Group.Name}」了";
        foreach (var friend in host.Circle.Friends.Where(friend => !battle.Party.Exists(member => member.Uid == friend)))
        {
            outbox.Post(friend, new StartedBattleNotificationResponse { Uid = host.Uid, Message = message });
        }
    }
}
