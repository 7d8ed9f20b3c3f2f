using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Owned characters as clients see them.</summary>
internal sealed class CharacterRecords(GameTables tables, TimeProvider time) : IFills<InitialUserDataResponse>, IFills<SolvaneUserDataResponse>
{
    public void Fill(Player player, InitialUserDataResponse record) => record.UserCharacterResponses = Of(player);

    public void Fill(Player player, SolvaneUserDataResponse record) => record.Characters = Of(player);

    public CharacterResponse[] Of(Player player) => [.. player.Characters.Where(IsKnown).Select(character => Of(player, character))];

    /// <summary>One whose row is gone from the tables stays with the player, unseen.</summary>
    public bool IsKnown(OwnedCharacter character) => tables.Characters.ContainsKey(character.CharacterId);

    public OwnedCharacter? FindOfGroup(Player player, int? group) =>
        player.Characters.Find(character => IsKnown(character) && tables.Characters[character.CharacterId].CharacterGroupId == group);

    public IPower PowerOf(OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        return tables.Growth.GetPowerByLevel(master.GrowPatternId, LevelOf(character), master.BasePower, master.MaxPower);
    }

    public IEnumerable<SupportSkillResponse> SupportsOf(OwnedCharacter character) => tables.Characters[character.CharacterId].SupportSkills
        .Select(static support => new SupportSkillResponse { SupportSkillTypeId = support.SupportSkillType, Rate = support.Rate });

    public int LevelOf(OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        return tables.Growth.GetLevelByExp(master.Rank, character.Exp, MaxLevel(master));
    }

    /// <summary>The experience that the highest level takes. Nobody has more.</summary>
    public long MaxExpOf(OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        return tables.Growth.GetNeedExpByLevel(master.Rank, MaxLevel(master));
    }

    public int MaxSkillLevelOf(OwnedCharacter character) => RankOf(tables.Characters[character.CharacterId]).MaxRawSkillLevel / GameTables.RawSkillLevel;

    public CharacterResponse Of(Player player, OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        var power = PowerOf(character);
        var skill = tables.SkillOf(master.CommandSkillId, character.SkillLevel);
        (skill.SourceCharacterId, skill.RawSkillLevel) = (character.CharacterId, character.RawSkillLevel);
        return new()
        {
            Uid = player.Uid,
            CharacterId = character.CharacterId,
            Level = LevelOf(character),
            Exp = character.Exp,
            ExpRate = tables.Growth.GetExpRate(master.Rank, character.Exp, MaxLevel(master)),
            RawSkillLevel = skill.RawSkillLevel,
            SkillAccumulationBonusRate = character.SkillBonus,
            CurrentPower = power.ToRecord(),
            CommandSkill = skill,
            SupportSkills = master.SupportSkills,
            Created = time.ToLocal(character.Since),
        };
    }

    private int MaxLevel(CharacterMasterResponse character)
    {
        var rank = RankOf(character);
        return rank.MaxLevel + (character.EvolutionCount * rank.BreakGrowLevel);
    }

    private CharacterRankMasterResponse RankOf(CharacterMasterResponse character) =>
        tables.Master.CharacterRankMasterResponse.First(row => row.Rank == character.Rank);
}
