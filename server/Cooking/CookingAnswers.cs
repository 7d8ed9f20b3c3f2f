using Solvane.Share.Responses.Cooking;

namespace Solvane.Server;

/// <summary>Players ask only for themselves, whatever id they name. While they can't cook, the reply says why and nothing changes.</summary>
internal sealed class CookingAnswers(
    Session session, CookingEvent cooking, CookingTables tables, Kitchen kitchen, CookingRecords records, CookingPushes pushes, CookingChat chat, Guilds guilds, Players players, QuestDrops drops)
    : IAnswers<ICooking>
{
    public CookingHomeResponse GetCookingHomeAsync(uint uid, long guildId)
    {
        var player = Caller(uid);
        var potId = guildId != 0 ? guildId : guilds.Of(uid)?.Id ?? 0;
        kitchen.Welcome(player);
        var home = records.Home(player, potId);
        if (home.EventStatus == CookingEventStatus.Running)
        {
            chat.Open(player, potId);
            (home.IsTutorialUser, player.Section<CookingLessons>().IsOver) = (!player.Section<CookingLessons>().IsOver, true);
        }

        return home;
    }

    public CookingRealTimeResponse GetCookingRealTimeAsync(uint uid, long guildId) => records.RealTime(Caller(uid), guildId);

    public CookingPotChoiceResponse GetCookingPotChoiceAsync(uint uid)
    {
        var player = Caller(uid);
        return new()
        {
            GuildCookingMaterialNum = records.FoodOf(player, isUnionFood: false),
            UnionCookingMaterialNum = records.FoodOf(player, isUnionFood: true),
            Pots = [.. cooking.TablesOf(player).Select(guild => records.PotOf(guild))],
        };
    }

    public CookingRealTimeResponse CookingFoodAsync(uint uid, long guildId, int[] cookingMaterial)
    {
        var player = Caller(uid);
        if (cooking.StatusFor(player, guildId) != CookingEventStatus.Running)
        {
            return records.RealTime(player, guildId);
        }

        var added = kitchen.PutIn(player, guilds.Get(guildId), cookingMaterial ?? []);
        pushes.Tell(guildId, added, exceptUid: uid);
        return records.RealTime(player, guildId, added);
    }

    public CookingMaterialQuestSearchingResultResponse SearchQuestByCookingMaterialAsync(uint uid, CookingMaterialCategory category, CookingRank rank, bool isUnionFood)
    {
        var wanted = tables.MaterialsFor(isUnionFood).Where(material => (material.CookingMaterialCategory, material.Rank) == (category, rank));
        var (quests, eventIds) = drops.Search(Caller(uid), ObjectCategory.PotIngredient, [.. wanted.Select(static material => material.CookingMaterialId)]);
        return new() { QuestList = quests, EventQuestList = [.. eventIds.Select(static id => new CookingMaterialEventQuestListResponse { EventId = id })] };
    }

    /// <summary>Nothing about players of other unions.</summary>
    public CookingUnionUserResponse? GetCookingUnionUserAsync(uint uid, long guildId) =>
        cooking.TablesOf(session.Player).FirstOrDefault(guild => guild.Has(uid)) is { } guild ? records.UserOf(players.Peek(uid)!, guild) : null;

    public void DisplayedEatAnimationAsync(uint uid, long guildId) => cooking.EffortOf(Caller(uid)).News.Remove(guildId);

    private Player Caller(uint uid)
    {
        Refusal.Unless(uid == session.Uid);
        return session.Player;
    }
}

/// <summary>Shows a pot to whoever watches it.</summary>
internal sealed class CookingStream(Session session, CookingEvent cooking, ResidentCooks residents, Outbox outbox) : IAnswers<Solvane.ServiceDefinitions.Hubs.ICookingClient>
{
    public IAsyncEnumerable<CookingRealTimeResponse> NotifyReceived(long guildId, CancellationToken end)
    {
        Refusal.Unless(cooking.StatusFor(session.Player, guildId) == CookingEventStatus.Running);
        residents.Join(guildId);
        return outbox.Listen<CookingRealTimeResponse>(session.Uid, end, guildId);
    }
}

internal sealed class CookingPushes(CookingEvent cooking, CookingRecords records, Guilds guilds, Players players, Outbox outbox) : IHears<UnionChanged>, IHears<GuildLeft>
{
    public uint[] WatchersOf(long guildId) => outbox.Listeners<CookingRealTimeResponse>(guildId);

    public void Hear(UnionChanged happening) => TellStrangers();

    public void Hear(GuildLeft happening) => TellStrangers();

    /// <summary>Each gets their own record, with what is new in the pot.</summary>
    public void Tell(long guildId, Ingredient[] added, uint exceptUid = 0) => Tell(guildId, WatchersOf(guildId).Where(uid => uid != exceptUid), added);

    /// <summary>Guests hear at once that they are at a strange pot now.</summary>
    private void TellStrangers()
    {
        foreach (var guild in guilds.All)
        {
            Tell(guild.Id, WatchersOf(guild.Id).Where(uid => cooking.StatusFor(players.Peek(uid)!, guild.Id) != CookingEventStatus.Running));
        }
    }

    private void Tell(long guildId, IEnumerable<uint> uids, params Ingredient[] added)
    {
        foreach (var uid in uids)
        {
            outbox.Post(uid, records.RealTime(players.Get(uid), guildId, added), guildId);
        }
    }
}
