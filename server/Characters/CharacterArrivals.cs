using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

/// <summary>
/// Lets characters join players. Whom a player has already comes with experience and a better skill instead, and what is beyond
/// the highest level turns into something else.
/// </summary>
internal sealed class CharacterArrivals(GameTables tables, CharacterRecords characters, Possessions possessions, TimeProvider time) : IKeeper
{
    public IEnumerable<ObjectCategory> Categories => [ObjectCategory.Character];

    public bool Knows(ObjectCategory category, int id) => tables.Characters.ContainsKey(id);

    public long Count(Player player, ObjectCategory category, int id) => player.Characters.Count(character => character.CharacterId == id);

    public void Give(Player player, Reward reward, Receipt receipt)
    {
        for (var i = 0; i < reward.Count; i++)
        {
            var got = Welcome(player, reward.Id);
            receipt.Characters.Add(got);
            possessions.Give(player, [.. got.LevelExcessRewards, .. got.SkillLevelExcessRewards]);
        }
    }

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

        var gain = tables.Of<CharacterTables>().KnownCharacter.First(row => row.Rank == master.Rank);
        var before = StateOf(known);
        known.Exp = Math.Min(known.Exp + gain.Exp, characters.MaxExpOf(known));
        known.SkillLevel = Math.Min(known.SkillLevel + gain.SkillLevels, characters.MaxSkillLevelOf(known));
        known.SkillFraction = known.SkillLevel == characters.MaxSkillLevelOf(known) ? 0 : known.SkillFraction;
        var after = StateOf(known);
        return Tell(characterId, isFirst: false, before, after, before.Exp == after.Exp ? [gain.ForLevel] : [], before.Skill == after.Skill ? [gain.ForSkill] : []);
    }

    private GotCharacterResponse Tell(int id, bool isFirst, State before, State after, SolvaneObjectResponse[] forLevel, SolvaneObjectResponse[] forSkill) => new()
    {
        CharacterGetResult = new()
        {
            SolvaneObject = new Reward(ObjectCategory.Character, id, 1).ToRecord(),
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
        character.RawSkillLevel,
        character.SkillLevel == characters.MaxSkillLevelOf(character));

    private readonly record struct State(int Level, long Exp, int Skill, bool IsSkillMax);
}
