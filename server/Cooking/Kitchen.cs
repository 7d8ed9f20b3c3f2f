namespace Solvane.Server;

/// <summary>Players put materials into pots, which counts for their missions and rewards.</summary>
internal sealed class Kitchen(
    CookingEvent cooking, CookingTables tables, Serving serving, Guilds guilds, Unions unions, Players players, Ranks ranks, Possessions possessions, GiftBoxes gifts, Deeds deeds, Agenda agenda)
    : IRuns<CloseKitchen>
{
    private const int GuildsAtOnce = 5;

    private CookingRule Rule => tables.CookingRule;

    /// <summary>Lays out the basket once in an event. It feeds a whole guild, so it isn't for newcomers.</summary>
    public void Welcome(Player player)
    {
        if (cooking.IsOpen && !ranks.IsNewcomer(player) && cooking.EffortOf(player) is { HasBasket: false } effort)
        {
            effort.HasBasket = true;
            possessions.Give(player, Rule.Basket);
        }
    }

    /// <summary>What the pot has no room for stays with the player. Guests bring food of another kind than members.</summary>
    public Ingredient[] PutIn(Player cook, Guild guild, int[] materialIds)
    {
        var isGuest = !guild.Has(cook.Uid);
        Refusal.Unless(Array.TrueForAll(materialIds, id => tables.Material(id).IsUnionFood == isGuest));
        int[] used = [.. materialIds.Take(Rule.MaterialsPerDish - cooking.PotOf(guild).Contents.Count)];
        possessions.Take(cook, used.Select(static id => new Reward(ObjectCategory.PotIngredient, id, 1)));
        return Add(cook, guild, used);
    }

    /// <summary>The last material makes the dish.</summary>
    public Ingredient[] Add(Player cook, Guild guild, params int[] materialIds)
    {
        var (pot, effort) = (cooking.PotOf(guild), cooking.EffortOf(cook));
        Ingredient[] added = [.. materialIds.Select(id => new Ingredient(cook.Uid, id))];
        pot.Contents.AddRange(added);
        players.Show(cook.Uid);
        Pay(cook, guild.Id, effort.Points, effort.Points += added.Length);
        deeds.Report(cook, Deed.Cook, added.Length);
        serving.Count(cook, CookingGoal.PutIn, added.Length);
        serving.Count(cook, CookingGoal.PutInRare, materialIds.Count(id => tables.Material(id).Rank > CookingRank.N));
        serving.Count(cook, CookingGoal.PutInForAllies, guild.Has(cook.Uid) ? 0 : added.Length);
        if (pot.Contents.Count >= Rule.MaterialsPerDish)
        {
            serving.Serve(guild, cook);
        }

        return added;
    }

    /// <summary>Pays each member who was here meanwhile for what guild and union have reached, whether they come again or not. Where no pot was used, nobody has cooked.</summary>
    public void Run(CloseKitchen errand)
    {
        var used = guilds.All.Where(guild => guild.Section<CookingPot>().Season == errand.Season).Select(static guild => guild.Id).ToHashSet();
        var next = guilds.All.Where(guild => guild.Id > errand.After).Take(GuildsAtOnce).ToArray();
        foreach (var guild in next)
        {
            var allies = unions.Of(guild.Id) is null ? [] : cooking.AlliesOf(guild);
            var own = used.Contains(guild.Id) ? cooking.PointsOf(guild, errand.Season) : 0;
            var allied = allies.Any(used.Contains) ? allies.Sum(id => cooking.PointsOf(guilds.Peek(id)!, errand.Season)) : 0;
            foreach (var member in guilds.PeopleOf(guild, cooking.Span.From).Select(member => players.Get(member.Uid)))
            {
                gifts.Send(member, "料理活動的公會報酬", RewardsUpTo(CookingRewardType.Guild, own));
                gifts.Send(member, "料理活動的聯盟報酬", RewardsUpTo(CookingRewardType.Union, allied));
            }
        }

        if (next.Length > 0)
        {
            agenda.In(TimeSpan.Zero, errand with { After = next[^1].Id });
        }
    }

    private IEnumerable<Reward> RewardsUpTo(CookingRewardType ladder, int points) => tables.Climb(ladder, 0, points).Select(static step => Reward.Of(step.Reward));

    private void Pay(Player player, long guildId, int before, int after)
    {
        foreach (var step in tables.Climb(CookingRewardType.User, before, after).Where(_ => !player.IsResident))
        {
            gifts.Send(player, "料理活動的個人報酬", step.Reward);
            cooking.NewsOf(player, guildId).OwnPrize = new(cooking.NextNewsId(), step.RewardId);
        }
    }
}
