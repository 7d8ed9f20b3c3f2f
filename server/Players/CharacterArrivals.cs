using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

/// <summary>
/// Lets characters join players. Whom a player has already comes with experience and a better skill instead, and what is beyond
/// the highest level turns into something else.
/// </summary>
internal sealed class CharacterArrivals(GameTables tables, CharacterRecords characters, TimeProvider time)
{
    /// <summary>The rewards are still to be given.</summary>
    public GotCharacterResponse Welcome(Player player, int characterId)
    {
        var master = tables.Characters[characterId];
        var known = characters.FindOfGroup(player, master.CharacterGroupId);
        if (known is null)
        {
            known = new() { CharacterId = characterId, Since = time.GetUtcNow() };
            player.Characters.Add(known);
            return Tell(characterId, isFirst: true, StateOf(known), StateOf(known), [], []);
        }

        var gain = tables.Server.KnownCharacter.First(row => row.Rank == master.Rank);
        var before = StateOf(known);
        known.Exp = Math.Min(known.Exp + gain.Exp, characters.MaxExpOf(known));
        known.SkillLevel = Math.Min(known.SkillLevel + gain.SkillLevels, characters.MaxSkillLevelOf(known));
        var after = StateOf(known);
        return Tell(characterId, isFirst: false, before, after, before.Exp == after.Exp ? [gain.ForLevel] : [], before.Skill == after.Skill ? [gain.ForSkill] : []);
    }

    private GotCharacterResponse Tell(int id, bool isFirst, State before, State after, SolvaneObjectResponse[] forLevel, SolvaneObjectResponse[] forSkill) => new()
    {
        CharacterGetResult = new()
        {
            SolvaneObject = Possessions.ToRecord(new(ObjectCategory.Character, id, 1)),
            Num = 1,
            IsFirstGet = isFirst,
            IsSkillLevelMax = after.IsSkillMax,
            BeforeLevel = before.Level,
            AfterLevel = after.Level,
            BeforeExp = before.Exp,
            AfterExp = after.Exp,
            BeforeRawSkillLevel = before.Skill,
            AfterRawSkillLevel = after.Skill,
        },
        LevelExcessRewards = forLevel,
        SkillLevelExcessRewards = forSkill,
    };

    private State StateOf(OwnedCharacter character) => new(
        characters.LevelOf(character),
        character.Exp,
        character.SkillLevel * GameTables.RawSkillLevel,
        character.SkillLevel == characters.MaxSkillLevelOf(character));

    private readonly record struct State(int Level, long Exp, int Skill, bool IsSkillMax);
}
