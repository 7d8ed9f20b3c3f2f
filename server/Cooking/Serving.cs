namespace Solvane.Server;

/// <summary>What becomes of a full pot: a dish, a fed eater, a better pot, and gifts for everybody in the union.</summary>
internal sealed class Serving(CookingEvent cooking, CookingTables tables, Guilds guilds, Players players, GiftBoxes gifts, Deeds deeds, Hooks hooks)
{
    private const int FullDishRareShare = 3;

    private CookingRule Rule => tables.CookingRule;

    /// <summary>Counts towards the missions of the day.</summary>
    public void Count(Player player, CookingGoal goal, int amount)
    {
        var goals = cooking.EffortOf(player).Goals;
        var before = goals.GetValueOrDefault(goal);
        goals[goal] = before + amount;
        foreach (var mission in cooking.MissionsToday(player).Where(mission => mission.Goal == goal && before < mission.Target && mission.Target <= before + amount))
        {
            gifts.Send(player, $"完成料理任務「{mission.Title}」", mission.Reward);
        }
    }

    /// <summary>The pot begins anew. Whoever has cooked or belongs to the guild gets to see the meal.</summary>
    public void Serve(Guild guild, Player cook)
    {
        var pot = cooking.PotOf(guild);
        var (dish, level) = (Cook(guild, pot), cooking.LevelOf(pot));
        Player[] guests = [.. PeopleAmong(pot.Contents.Select(static piece => piece.Uid).Append(cook.Uid).Union(guilds.PeopleOf(guild).Select(static member => member.Uid)))];
        (pot.Dishes, pot.Contents) = (pot.Dishes + 1, []);
        (pot.Points, pot.Satisfaction) = (pot.Points + dish.Score, dish.SatisfactionAfter % Rule.MostSatisfaction);
        var growth = cooking.LevelOf(pot) > level ? new PotGrowth(cooking.NextNewsId(), cooking.TypeAt(cooking.LevelOf(pot)) != cooking.TypeAt(level)) : null;
        var points = cooking.PointsOf(guild);
        var prize = tables.Climb(CookingRewardType.Guild, pot.Told, points).LastOrDefault() is { } step ? new CookingPrize(cooking.NextNewsId(), step.RewardId) : null;
        pot.Told = points;
        foreach (var guest in guests)
        {
            var news = cooking.NewsOf(guest, guild.Id);
            (news.Dish, news.Growth) = (dish, growth ?? news.Growth);
            deeds.Report(guest, Deed.EatDish);
            Count(guest, CookingGoal.Serve, 1);
            if (guild.Has(guest.Uid))
            {
                news.GuildPrize = prize ?? news.GuildPrize;
                gifts.Send(guest, "吃飽了的謝禮", Rule.ThanksReward * (dish.SatisfactionAfter / Rule.MostSatisfaction));
            }
        }

        if (dish.Quality > CookingQuality.C)
        {
            Share(guild);
        }

        hooks.Tell(new DishServed(guild, cook));
    }

    private ServedDish Cook(Guild guild, CookingPot pot)
    {
        var pieces = pot.Contents.ConvertAll(piece => tables.Material(piece.MaterialId));
        var order = cooking.OrderOf(guild);
        var isOrdered = Missing(order) == 0;
        var food = isOrdered ? order : tables.CookingFood.Where(food => food != order).MinBy(Missing)!;
        var rare = pieces.Count(static piece => piece.Rank > CookingRank.N);
        var quality = (isOrdered, rare * FullDishRareShare >= pieces.Count) switch
        {
            (true, true) => CookingQuality.SHQ,
            (false, false) => CookingQuality.C,
            _ => CookingQuality.HQ,
        };
        var best = pot.Contents.CountBy(static piece => piece.Uid).MaxBy(static cook => cook.Value);
        return new(cooking.NextNewsId(), food.Id)
        {
            Quality = quality,
            Score = (4 * pieces.Count) + (6 * rare) + (isOrdered ? 40 : 0) + (2 * cooking.LevelOf(pot)),
            IsOrdered = isOrdered,
            Normal = pieces.Count - rare,
            Rare = rare,
            BestUid = best.Key,
            BestCount = best.Value,
            Level = cooking.LevelOf(pot),
            SatisfactionBefore = pot.Satisfaction,
            SatisfactionAfter = Math.Min(Rule.MostSatisfaction, pot.Satisfaction + (int)quality + 10),
        };

        int Missing(CookingFoodRow wish) => wish.Order.Sum(need => Math.Max(0, need.Num - pieces.Count(piece => piece.CookingMaterialCategory == need.Category)));
    }

    /// <summary>Everybody in the union who comes tastes a good dish, and hears of it at the pot of their own guild.</summary>
    private void Share(Guild guild)
    {
        var id = cooking.NextNewsId();
        foreach (var ally in cooking.AlliesOf(guild).Select(allyId => guilds.Peek(allyId)!))
        {
            foreach (var player in guilds.PeopleOf(ally).Select(member => players.Get(member.Uid)))
            {
                gifts.Send(player, $"{guild.Name}分送的料理", Rule.ShareReward);
                cooking.NewsOf(player, ally.Id).Shares.Add(new(id, guild.Id, guild.Name, IsFromAlly: ally.Id != guild.Id));
            }
        }
    }

    private IEnumerable<Player> PeopleAmong(IEnumerable<uint> uids) => uids.Where(uid => !players.Peek(uid)!.IsResident).Select(players.Get);
}
