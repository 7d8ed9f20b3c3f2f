/*
 * Covers the three ways a character grows: experience from materials, skill practice and
 * evolution. Each test joins a new player, gives it exactly the things it needs, calls the
 * character service and compares the reply with what is left in the player's stock. Refusals
 * arrive as RpcException, and several tests check that a refused call changed nothing. Where
 * earning the experience is beside the point, RaiseAsync writes it directly.
 */
using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests.Characters;

public sealed class GrowthTests : ServerTest
{
    private const int Warrior = 1010;
    private const int Mage = 1020;

    /// <summary>
    /// Exactly what one evolution of the warrior takes, so removing a single stone is enough to
    /// have it refused.
    /// </summary>
    private static readonly Reward[] evolution = [Stone(1018, 5), Stone(1025, 1), Stone(1010, 3)];

    [Fact]
    public async Task Materials_become_experience_up_to_the_highest_level()
    {
        var ann = await JoinWithAsync(Material(2, 3), Material(4, 9));

        // Each text is a material id and a count. A count of zero passes beside a real one, even
        // for a material the player does not hold; two of material 2 give 250 each, so 500.
        var first = await ann.Service<ICharacter>().UseGrowMaterialAsync(Warrior, ["1,0", "2,2"]).Reply;
        var second = await ann.Service<ICharacter>().UseGrowMaterialAsync(Warrior, ["4,8"]).Reply;

        Assert.Equal((500, 1), (first.Character.Exp, first.Materials.Single(static stack => stack.MaterialId == 2).Num));
        Assert.Equal(20, second.Character.Level);
        // Experience stops at what level 20 needs, whatever the eight materials would have given
        // beyond it.
        Assert.Equal(Get<GameTables>().Growth.GetNeedExpByLevel(CharacterRank.SR, 20), second.Character.Exp);
        await RefusedAsync(ann.Service<ICharacter>().UseGrowMaterialAsync(Warrior, ["4,1"]).Reply);
        // Nine were given and eight used, so the one left shows that the refused call took
        // nothing.
        Assert.Equal(1, await CountAsync(ann, ObjectCategory.CharacterGrowMaterial, 4));
    }

    /// <summary>
    /// The stock is three of material 2 and one each of 5 and 11. Two lines of "2,2" are each
    /// affordable but ask for four together. Where "2,1" stands before a bad entry, the good one
    /// must not be taken either. The long number does not fit an int, and the last case changes
    /// only the character.
    /// </summary>
    [Theory]
    [InlineData(Mage, "2,4")]
    [InlineData(Mage, "2,-1")]
    [InlineData(Mage, "2,0")]
    [InlineData(Mage, "2,2", "2,2")]
    [InlineData(Mage, "2,1", "5,1")]
    [InlineData(Mage, "2,1", "11,1")]
    [InlineData(Mage, "2,1", "3,1")]
    [InlineData(Mage, "2")]
    [InlineData(Mage, "2,99999999999")]
    [InlineData(1240, "2,1")]
    public async Task A_refused_growth_takes_and_gives_nothing(int characterId, params string[] materials)
    {
        var ann = await JoinWithAsync(Material(2, 3), Material(5, 1), Material(11, 1));

        await RefusedAsync(ann.Service<ICharacter>().UseGrowMaterialAsync(characterId, materials).Reply);

        Assert.Equal(3, await CountAsync(ann, ObjectCategory.CharacterGrowMaterial, 2));
        // Sums over all characters, which works because a new player's characters start without
        // experience.
        Assert.Equal(0, await TurnOf(ann, static player => player.Characters.Sum(static character => character.Exp)));
    }

    [Fact]
    public async Task What_one_member_cannot_take_goes_to_the_others()
    {
        var ann = await JoinWithAsync(Material(2, 4));
        // The warrior is left with room for only 100 points.
        var full = await RaiseAsync(ann, missing: 100);

        // Naming a member twice is refused, and the four materials must survive that for the next
        // call to work.
        await RefusedAsync(ann.Service<ICharacter>().UseGrowMaterialBulkAsync([102, 102], ["2,4"]).Reply);
        var reply = await ann.Service<ICharacter>().UseGrowMaterialBulkAsync([102, 101, 103], ["2,4"]).Reply;

        // Four materials give 1000 points. An even share would be 333, but the warrior takes only
        // 100, so the other two split the remaining 900 into 450 each. The warrior has the lowest
        // id and therefore comes first after sorting.
        Assert.Equal([full, 450, 450], reply.Characters.Where(static one => one.Exp > 0).OrderBy(static one => one.CharacterId).Select(static one => one.Exp));
    }

    [Fact]
    public async Task A_failed_practice_makes_the_next_one_easier_until_one_succeeds()
    {
        var ann = await JoinWithAsync(Material(11, 60));
        var (failures, bonus) = (0, 0);

        // A try of one in five fails often enough to be seen before the highest level.
        for (var level = 1; level < 10 && failures < 3;)
        {
            // At most eleven tries happen, nine successes and two failures before the one that
            // ends the loop, so sixty materials are plenty.
            var reply = await ann.Service<ICharacter>().UseSkillGrowMaterialAsync(Warrior, ["11,1"]).Reply;
            (level, bonus, failures) = reply.Result ? (level + 1, 0, failures) : (level, bonus + 1000, failures + 1);
            // Two failures and then a success read (10000, 1000), (10000, 2000), (20000, 0).
            Assert.Equal((level * 10000, bonus), (reply.Character.RawSkillLevel, reply.Character.SkillAccumulationBonusRate));
        }

        Assert.True(failures > 0);
    }

    [Fact]
    public async Task Sure_practice_gives_levels_and_their_bonuses()
    {
        var ann = await JoinWithAsync(Material(13, 20));
        var characters = ann.Service<ICharacter>();
        var cost = Get<GameTables>().Skills[Warrior].CostFrom;

        // Twenty are held and level 7 would be within reach, so it is the number in one call that
        // is refused; five pass.
        await RefusedAsync(characters.UseSkillGrowMaterialAsync(Warrior, ["13,6"]).Reply);
        var first = (await characters.UseSkillGrowMaterialAsync(Warrior, ["13,5"]).Reply).Character;
        var second = (await characters.UseSkillGrowMaterialAsync(Warrior, ["13,5"]).Reply).Character;

        // Five levels on from 1 make 6. Five more would make 11, but the level stops at 10 and the
        // call still succeeds.
        Assert.Equal((60000, cost - 2, 100000), (first.RawSkillLevel, first.CommandSkill.Cost, second.RawSkillLevel));
        await RefusedAsync(characters.UseSkillGrowMaterialAsync(Warrior, ["13,1"]).Reply);
    }

    [Fact]
    public async Task Evolution_takes_the_highest_level_and_all_its_materials_and_happens_once()
    {
        var ann = await JoinWithAsync([.. evolution]);
        await RefusedAsync(ann.Service<ICharacter>().UseEvolutionMaterialAsync(Warrior).Reply);
        var exp = await RaiseAsync(ann, missing: 0);
        // Takes one stone after the level is reached, so the next refusal can only come from the
        // missing material.
        await TurnOf(ann, player => Get<Possessions>().TryTake(player, Stone(1025, 1)));
        await RefusedAsync(ann.Service<ICharacter>().UseEvolutionMaterialAsync(Warrior).Reply);
        await GiveAsync(ann, Stone(1025, 1));

        var evolved = (await ann.Service<ICharacter>().UseEvolutionMaterialAsync(Warrior).Reply).Character;

        Assert.Equal((Warrior + 1, 20, exp), (evolved.CharacterId, evolved.Level, evolved.Exp));
        Assert.Equal(0, await CountAsync(ann, ObjectCategory.AccessoryMaterial, 1018));
        // The materials are given again so that the two refusals below come from the evolution
        // having happened, not from an empty stock.
        await GiveAsync(ann, evolution);
        await RefusedAsync(ann.Service<ICharacter>().UseEvolutionMaterialAsync(Warrior).Reply);
        await RefusedAsync(ann.Service<ICharacter>().UseEvolutionMaterialAsync(Warrior + 1).Reply);
    }

    private static Reward Material(int id, int count) => new(ObjectCategory.CharacterGrowMaterial, id, count);

    private static Reward Stone(int id, int count) => new(ObjectCategory.AccessoryMaterial, id, count);

    /// <summary>
    /// Awaiting the observable inside the lambda turns the failed call into an exception that xUnit
    /// can catch.
    /// </summary>
    private static Task<RpcException> RefusedAsync<T>(IObservable<T> reply) => Assert.ThrowsAsync<RpcException>(async () => await reply);

    private async Task<GameClient> JoinWithAsync(params Reward[] things)
    {
        var client = await JoinAsync();
        await GiveAsync(client, things);
        return client;
    }

    /// <summary>Gives the experience of the warrior's highest level.</summary>
    private Task<long> RaiseAsync(GameClient client, long missing) => TurnOf(client, player =>
    {
        var warrior = player.Characters.Single(static character => character.CharacterId == Warrior);
        var full = Get<CharacterRecords>().MaxExpOf(warrior);
        // Written straight to the record, without using materials. The full amount is returned
        // whatever is missing, so a caller can compare with it later.
        warrior.Exp = full - missing;
        return full;
    });
}
