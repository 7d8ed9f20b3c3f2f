using Client.Tests.Data;
using Solvane.Quorin.Areas.BattleResult.Scripts;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;

namespace Client.Tests.Growth;

public sealed class GrowthRuleTests : LoadedGame
{
    /// <summary>The materials 1, 2 and 3 give 50, 250 and 1200 points.</summary>
    [Theory]
    [InlineData("1×5 3×1", 0, "")]
    [InlineData("1×5 3×1", 1230, "3×1 1×1")]
    [InlineData("1×5 3×1", 1200, "3×1")]
    [InlineData("2×10", 30, "2×1")]
    [InlineData("1×3 2×25", 99999, "2×10 2×10 2×5 1×3")]
    [InlineData("2×25", 3000, "2×10 2×2")]
    [InlineData("1×0 2×2", 99999, "2×2")]
    [InlineData("1×5 2×200", 99999, "2×10 2×10 2×10 2×10 2×10 2×10 2×10 2×10 2×10 2×10")]
    public void Frames_hold_the_best_materials_and_no_more_than_is_needed(string owned, long need, string expected)
    {
        var stock = Array.ConvertAll(owned.Split(' '), static text => new GrowMaterial(new() { MaterialId = int.Parse(text[..1]), Num = int.Parse(text[2..]) }));

        var frames = CharacterGrowBulk.FillFrames(stock, need);

        Assert.Equal((expected, owned), (Describe(frames), Describe(stock)));

        static string Describe(IEnumerable<GrowMaterial> materials) => string.Join(' ', materials.Select(static material => $"{material.MaterialId}×{material.Num}"));
    }

    /// <summary>A piece of the material 1 gives 50 points.</summary>
    [Theory]
    [InlineData(500, 10)]
    [InlineData(510, 11)]
    public void Whoever_holds_a_material_spends_no_piece_more_than_is_needed(int missing, int pieces)
    {
        User.GrowMaterialList.ReplaceAllByResponse([new() { MaterialId = 1, Num = 99 }]);
        var hero = User.CharacterList.All.First().Clone();
        hero.AddExp(hero.GetNeedExpForCurrentMax() - missing);
        CharacterGrowSingle growth = new(new());
        growth.SetCharacter(hero);

        growth.AddSelectiveNum(1, 99, 0);

        Assert.Equal(pieces, growth.Materials.Single().SelectNum.Value);
    }

    [Theory]
    [InlineData(8, 12)]
    [InlineData(18, 20)]
    [InlineData(5, 5)]
    public void A_gauge_passes_each_level_and_ends_where_a_skip_ends(int from, int to)
    {
        var growth = ApplicationContext.Current.CharacterGrowLogics;
        CharacterExpGrowGauge.CharacterExps exps = new()
        {
            Rank = CharacterRank.SR,
            MaxLevel = 20,
            ExpFrom = growth.GetNeedExpByLevel(CharacterRank.SR, from) + 1,
            ExpTo = growth.GetNeedExpByLevel(CharacterRank.SR, to) + (to < 20 ? 30 : 0),
        };
        CharacterExpGrowGauge played = new(exps, to - from), skipped = new(exps, to - from);
        List<int> levels = [];

        played.StartAnimation(Observable.ReturnUnit().Do(_ => levels.Add(played.ViewLevel.Value))).Await();
        skipped.SetAfterViewParamsImmediately();

        Assert.Equal(Enumerable.Range(from + 1, to - from), levels);
        Assert.Equal((to, skipped.ViewNeedExp.Value), (played.ViewLevel.Value, played.ViewNeedExp.Value));
        Assert.Equal(skipped.ViewExpRate.Value, played.ViewExpRate.Value, 0.001);
    }
}
