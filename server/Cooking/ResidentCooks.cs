namespace Solvane.Server;

internal sealed record StirPot(long GuildId) : IRound;

/// <summary>Residents put in what the eater has asked for at a pot that somebody watches, but leave the last material to people. When people serve a dish, an ally does so too.</summary>
internal sealed class ResidentCooks(
    CookingEvent cooking, CookingTables tables, Lazy<Kitchen> kitchen, CookingPushes pushes, Guilds guilds, Players players, Residents residents, ResidentTalk talk, Agenda agenda, Random random)
    : IRuns<StirPot>, IHears<PotLit>, IHears<DishServed>
{
    public static readonly TimeSpan Pause = 5.Seconds();

    private const int RareShare = 5;

    public void Join(long guildId) => agenda.NoLaterThan(Pause, new StirPot(guildId));

    public void Run(StirPot errand)
    {
        if (!cooking.IsOpen || guilds.Peek(errand.GuildId) is null || pushes.WatchersOf(errand.GuildId).Length == 0)
        {
            return;
        }

        agenda.In(Pause, errand);
        var guild = guilds.Get(errand.GuildId);
        if (CooksOf(guild) is [_, ..] cooks && cooking.PotOf(guild).Contents.Count < tables.CookingRule.MaterialsPerDish - 1)
        {
            pushes.Tell(guild.Id, kitchen.Value.Add(players.Get(random.Pick(cooks)), guild, FoodFor(guild)));
        }
    }

    /// <summary>The pot looks as if the residents had cooked since the event began.</summary>
    public void Hear(PotLit happening)
    {
        if (CooksOf(happening.Guild) is [_, ..] cooks && cooking.IsOpen)
        {
            var pot = happening.Pot;
            pot.Dishes = cooking.QuietDishesOf(happening.Guild, pot.Season);
            for (var count = random.Next(tables.CookingRule.MaterialsPerDish / 2); count > 0; count--)
            {
                pot.Contents.Add(new(random.Pick(cooks), FoodFor(happening.Guild)));
            }
        }
    }

    public void Hear(DishServed happening)
    {
        talk.Remark(CookingRecords.RoomOf(happening.Guild.Id), LineOccasion.Meal);
        long[] others = [.. cooking.AlliesOf(happening.Guild).Where(id => id != happening.Guild.Id && pushes.WatchersOf(id).Length == 0 && CooksOf(guilds.Peek(id)!).Length > 0)];
        if (!happening.Cook.IsResident && others.Length > 0)
        {
            var ally = guilds.Get(random.Pick(others));
            var cooks = CooksOf(ally);
            for (var missing = tables.CookingRule.MaterialsPerDish - cooking.PotOf(ally).Contents.Count; missing > 0; missing--)
            {
                kitchen.Value.Add(players.Get(random.Pick(cooks)), ally, FoodFor(ally));
            }
        }
    }

    private uint[] CooksOf(Guild guild) => [.. guild.Uids.Intersect(residents.Uids)];

    /// <summary>A material that the order still lacks, or any once it lacks none.</summary>
    private int FoodFor(Guild guild)
    {
        var present = cooking.PotOf(guild).Contents.CountBy(piece => tables.Material(piece.MaterialId).CookingMaterialCategory).ToDictionary();
        var lacking = cooking.OrderOf(guild).Order.Where(need => present.GetValueOrDefault(need.Category) < need.Num).Select(static need => need.Category).ToArray();
        var fitting = tables.MaterialsFor(isUnionFood: false).Where(material => lacking.Length == 0 || lacking.Contains(material.CookingMaterialCategory));
        return random.Pick([.. fitting], material => material.Rank > CookingRank.N ? 1 : RareShare).CookingMaterialId;
    }
}
