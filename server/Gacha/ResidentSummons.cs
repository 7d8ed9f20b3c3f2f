namespace Solvane.Server;

/// <summary>Residents draw a few times a day, and have been lucky before the world began.</summary>
internal sealed class ResidentSummons(
    GachaTables tables, GachaCatalogue catalogue, Summoning summoning, Possessions possessions, Residents residents, Store store, TimeProvider time)
    : IHabit, ISeedsWorld
{
    private const int PastDrawsPerTab = 6;

    public TimeSpan Pause => 3.Hours();

    public void Act()
    {
        var luck = Dice.For(nameof(ResidentSummons), time.GetUtcNow().Ticks);
        var (resident, tab) = (residents.Any(luck), luck.Pick(GachaCatalogue.Tabs));
        var gacha = TenDrawsOn(tab);
        possessions.Give(resident, new Reward(gacha.PaymentType.ToObjectCategory(), 0, gacha.Cost));
        summoning.Draw(resident, gacha.GachaId, tab, 1);
    }

    public void Seed(Random random)
    {
        foreach (var tab in GachaCatalogue.Tabs)
        {
            var gacha = TenDrawsOn(tab);
            var rarest = tables.Prizes[gacha.SelectId].First(static group => group.RankGroup == GachaDrawDetailRankGroup.SSRareCharacter).Prizes;
            for (var daysAgo = PastDrawsPerTab; daysAgo > 0; daysAgo--)
            {
                var at = time.GetUtcNow().AddDays(random.NextDouble() - daysAgo);
                store.One<RareDraws>().Add(new(tab, random.Pick(residents.Uids), gacha.GachaId, random.Pick(rarest).Reward.Id, at));
            }
        }
    }

    private GachaRow TenDrawsOn(GachaPlace tab) => tables.Gacha.First(gacha =>
        gacha.LotCount == Summoning.MostResults && catalogue.SelectionOf(gacha) is { IsFestival: false } selection && selection.Places.HasFlag(tab.ToGachaPlaces()));
}
