using Solvane.Server.Battles;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Who goes with the player in the main quests that the tutorial plays in its own way. The screens before them show the same people.</summary>
internal sealed class TutorialParties(TutorialQuestTables tables, Mercenaries mercenaries)
{
    /// <summary>None once the player fights the quest like everybody else.</summary>
    public BattleQuestPositionsResponse? Suggest(Player player, QuestKey quest)
    {
        var step = player.Section<TutorialState>().Main;
        return step < MainTutorialStatus.Battle2 || FirstRun.QuestOf(step) != quest ? null : new()
        {
            PlayerPosition = PlayerPosition.One,
            CpuPlayerPositions =
            [
                .. from row in tables.TutorialPlayer
                   where row.Name.Length > 0 && row.QuestIds.Contains(QuestTutorialConstants.GetTutorialQuest(step, player.Role))
                   select new QuestCpuPlayerResponse { Position = (PlayerPosition)row.Position, IsFixed = true, CpuPlayer = RecordOf(row) },
            ],
        };
    }

    private CpuPlayerResponse RecordOf(TutorialPlayerRow row)
    {
        var record = mercenaries.RecordOf(row.CpuPlayerId, 1);
        (record.Name, record.Comment) = (row.Name, "");
        return record;
    }
}
