using Solvane.Share.Responses.Battle;

namespace Solvane.Server.Battles;

/// <summary>Records of victories without a battle on the server.</summary>
internal sealed class UnfoughtBattles(Loadouts loadouts, BattleTalk talk)
{
    /// <summary>Won alone, and without any reward. Companions are shown, but learn nothing.</summary>
    public BattleResultResponse Win(Player player, BattleQuest quest)
    {
        var loadout = loadouts.Of(player, player.DeckOf(player.Role));
        return new()
        {
            IsValid = true,
            QuestId = quest.Key.Id,
            Difficulty = quest.Key.Difficulty,
            IsClear = true,
            UseRoleType = player.Role,
            Users = [new() { UserData = talk.CardOf(player, player), Position = 1, BattleJobId = loadout.JobId, Luck = QuestResults.LuckOf(loadout) }],
            BeforUserExp = player.Exp,
            UserExpWithBoost = new(),
            GilWithBoost = new(),
            JobPointWithBoost = new(),
            FriendPointWithBoost = new(),
            TotalCharacterExpWithBoost = new(),
            UserCharacterExps = [.. loadout.Skills.Where(static slot => slot.CharacterId is not null).Select(slot => Spared(player, slot))],
            GoisuResultResponses = [],
            HostRewards = [],
            Missions = [],
            DropRewards = [],
            UnlockedQuestResponses = [],
            CharacterGetResults = [],
            ReleasedRecipeIds = [],
            QuestBattleResultFlags = QuestBattleResultFlags.HasReward | QuestBattleResultFlags.IsCleared | QuestBattleResultFlags.IsHostUser,
        };
    }

    private static BattleResultUserCharacterExpResponse Spared(Player player, SkillSlot slot)
    {
        var exp = player.Characters.First(character => character.CharacterId == slot.CharacterId).Exp;
        return new() { DeckPosition = slot.Position, CharacterId = slot.CharacterId!.Value, BeforExp = exp, AfterExp = exp };
    }
}
