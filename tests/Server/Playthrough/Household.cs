/*
 * Does a player's chores between battles: collects rewards, draws, learns, feeds characters,
 * arranges the deck and crafts. TidyAsync runs them in an order in which later steps can use what
 * earlier ones brought, and MissingForEvolutionAsync tells which materials are worth fighting for.
 * Decisions are made through Look, which reads the player's state on the server, and are then
 * carried out by the client's calls. Draws and evolutions are noted in the diary.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service;
using Solvane.Service.Api;
using Solvane.Service2.Api2;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;

namespace Server.Tests.Playthrough;

/// <summary>What a sensible player does between two battles. It looks around freely, but changes things only by calls.</summary>
internal sealed class Household(GameClient client, GameServer server, Diary diary, TimeProvider time)
{
    /// <summary>
    /// The playthrough fights with this role and deck too, so the deck arranged here is the one
    /// that goes into battle.
    /// </summary>
    public const RoleType Role = RoleType.Fighter;
    public const int DeckId = 1;

    private const int TenDraws = 103;
    private const int OneDraw = 101;
    private const int Ticket = 102;
    private const int GoldenTicket = 104;

    /// <summary>Between two battles.</summary>
    private const int MostCrafts = 5;

    /// <summary>What a skill takes at once.</summary>
    private const int MostNotes = 5;

    private readonly GameTables tables = server.Get<GameTables>();
    private readonly Training training = server.Get<Training>();

    public async Task TidyAsync()
    {
        await CollectAsync();
        // Each draw may complete something that brings more jewels or tickets, so rewards are
        // collected again before the next one. The loop ends when nothing can be paid for.
        while (await DrawAsync())
        {
            await CollectAsync();
        }

        await LearnAsync();
        await FeedAsync();
        // The deck is chosen only after learning and feeding, so that the recommendation sees the
        // new job and levels. Accessories follow after crafting for the same reason.
        await client.Service<IDeck>().EditRecommendAsync(Role, DeckId, StatusCategory.None, Elements.None).Reply;
        await CraftAsync();
        await client.Service<IDeck>().EditRecommendAccessoryAsync(Role, DeckId, DeckAccessoryPriorityCategory.Overall, false, false).Reply;
    }

    /// <summary>What the deck's members need to evolve, those first who need least.</summary>
    public Task<Reward[]> MissingForEvolutionAsync() => Look(player => DeckMembers(player)
        .Where(member => training.NextStageOf(member) is not null)
        .Select(member => NeedsOf(member).Where(need => !server.Get<Possessions>().Has(player, need)).ToArray())
        .Where(static needs => needs.Length > 0)
        .MinBy(static needs => needs.Length) ?? []);

    /// <summary>
    /// The question runs in the player's turn, but its answer is used after that turn. A lazy query
    /// therefore has to become an array inside the question, or it would read the state later.
    /// </summary>
    public Task<T> Look<T>(Func<Player, T> question) => server.TakeTurnAsync(client.Uid, question);

    private async Task CollectAsync()
    {
        await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply;
        await client.Service<IBook>().ReceiveCharacterBookRewardMultiAsync().Reply;
        await client.Service<IBook>().ReceiveAccessoryBookRewardMultiAsync().Reply;
        foreach (var chest in await client.Service<IQuest>().GetUserQuestAreaTreasureAllAsync().Reply)
        {
            if (chest.State != UserMainQuestAreaMapTreasureStatus.Opened)
            {
                await client.Service<IQuest>().OpenQuestAreaTreasureAsync(chest.WorldId, chest.AreaId, chest.SymbolNo, chest.Difficulty).Reply;
            }
        }

        foreach (var place in (await client.Service<IGather>().GetGatherStatusAsync(false).Reply).GatherPlaces.Where(static place => place.StockItems is { Length: > 0 }))
        {
            await client.Service<IGather>().GatheringAsync(place.GatherId, [.. place.StockItems.Select(static item => item.StockId)]).Reply;
        }

        // The list is asked for again after each reward, because taking one can change which
        // missions stand in it. It ends when none is left in the state Achieved.
        while ((await client.Service<IMission>().GetCurrentMissionsAsync().Reply).NormalMissions.FirstOrDefault(static mission => mission.Status == MissionStatus.Achieved) is { } done)
        {
            await client.Service<IMission>().OpenNormalMissionRewardAsync(done.MissionScheduleId, done.MissionGroupId, done.MissionOrder).Reply;
        }

        // Only the first page is opened, all at once; gifts on later pages wait for the next round
        // of collecting.
        var gifts = await client.Service<IGift>().GetPagedUserGiftsAsync(1).Reply;
        if (gifts.PagedUserGifts.Length > 0)
        {
            await client.Service<IGift>().BulkOpenGiftAsync([.. gifts.PagedUserGifts.Select(static gift => gift.UserGiftId)], 1).Reply;
        }
    }

    /// <summary>
    /// Makes at most one draw and tells whether it did, which keeps the loop in TidyAsync going.
    /// </summary>
    private async Task<bool> DrawAsync()
    {
        var (jewels, tickets, golden, hasDrawn) = await Look(player => (
            Count(player, ObjectCategory.Jewel), Count(player, ObjectCategory.GachaTicket, 1), Count(player, ObjectCategory.GachaTicket, 2), player.Summons.Counts.ContainsKey(OneDraw)));
        // Tickets go before jewels, golden ones first. With 300 jewels, no tickets and OneDraw
        // never taken, that one comes first and TenDraws has to wait for a later round. With 200
        // jewels and OneDraw taken, the result is 0 and nothing is drawn.
        var gacha = golden > 0 ? GoldenTicket : tickets > 0 ? Ticket : !hasDrawn && jewels >= 10 ? OneDraw : jewels >= 250 ? TenDraws : 0;
        if (gacha == 0)
        {
            return false;
        }

        // Counts the results and not the calls, so a draw of ten enters the diary as ten.
        diary.Drew(time.GetUtcNow(), (await client.Service<IGacha>().DrawGachaWithCountAsync(gacha, GachaPlace.None, 1).Reply).Results.Length);
        if (gacha == TenDraws)
        {
            await client.Service<IGacha>().DrawLotteryOmakeAsync(1).Reply;
        }

        return true;
    }

    /// <summary>Follows the proposals of the job's board, then takes up the highest job that this has opened.</summary>
    private async Task LearnAsync()
    {
        var jobs = client.Service<IJob>();
        var best = await Look(BestJob);
        while (true)
        {
            // This only calculates a proposal; nothing is learned until ActivateNodesAsync is
            // called with its last node.
            var step = await jobs.AutoActivateCalculationAsync(best).Reply;
            if (step.ResultCode == JobBoardActivationResultCode.Branch)
            {
                // At a fork the board needs a goal, and the last of its terminal nodes is taken
                // each time, so that the choice stays the same between visits.
                var end = await Look(player => server.Get<JobBoards>().Of(best).Last(static node => node.IsTerminal).Id);
                step = await jobs.AutoActivateCalculationAsync(best, end).Reply;
            }

            // The only way out of the loop: the board has nothing more to propose for this job.
            if (step.ActivatedNodes.Length == 0)
            {
                return;
            }

            await jobs.ActivateNodesAsync(best, step.LastNodeId, true).Reply;
            // The pattern with var always matches and serves to name the result. If the step
            // opened a higher job, the deck takes it and the loop goes on with that job's board.
            if (await Look(BestJob) is var next && next != best)
            {
                best = next;
                await client.Service<IDeck>().EditJobAsync(Role, DeckId, best).Reply;
            }
        }

        // On equal rank the first job in the player's list wins, so a job of the same rank never
        // replaces the current one unless it stands before it.
        int BestJob(Player player) => player.Jobs.Where(job => tables.Jobs[job].RoleType == Role).MaxBy(job => tables.Jobs[job].JobRank);
    }

    /// <summary>Whoever lacks only levels to evolve gets all that there is to eat; otherwise everybody in the deck gets the same.</summary>
    private async Task FeedAsync()
    {
        var service = client.Service<ICharacter>();
        // Both answers come from one look, so the members and the food belong to the same state.
        // Members are named by their group, the food by material and count.
        var (hungry, meal) = await Look(player =>
        {
            var members = DeckMembers(player).Where(member => training.RoomOf(member) > 0).ToArray();
            // Among those whose evolution is already paid for, the one with the fewest levels to
            // go is fed alone.
            var favourite = members.Where(member => CanPayEvolution(player, member)).MinBy(training.RoomOf);
            return (Array.ConvertAll(favourite is null ? members : [favourite], member => tables.Characters[member.CharacterId].CharacterGroupId), MealOf(player));
        });
        if (hungry.Length > 0 && meal.Length > 0)
        {
            await service.UseGrowMaterialBulkAsync(hungry, meal).Reply;
        }

        // Looks again after the meal, so a member who has just reached the limit can evolve in the
        // same visit. Only one does so per visit.
        if (await Look(player => DeckMembers(player).FirstOrDefault(member => training.RoomOf(member) == 0 && CanPayEvolution(player, member))) is { } ripe)
        {
            var evolved = (await service.UseEvolutionMaterialAsync(ripe.CharacterId).Reply).Character;
            diary.Note($"         {tables.Characters[evolved.CharacterId].Name} evolves");
        }

        var (pupil, notes) = await Look(player => (
            DeckMembers(player).FirstOrDefault(member => member.SkillLevel < server.Get<CharacterRecords>().MaxSkillLevelOf(member)),
            Stock(player, static row => row.Type == CharacterGrowMaterialType.SkillLevelMaterial, MostNotes)));
        if (pupil is not null && notes.Length > 0)
        {
            // Only the first kind of note is used, and Stock has already capped it at MostNotes.
            await service.UseSkillGrowMaterialAsync(pupil.CharacterId, notes[..1]).Reply;
        }
    }

    private string[] MealOf(Player player) => Stock(player, static row => row is { Type: CharacterGrowMaterialType.ExperienceMaterial, CanBulkUse: true }, int.MaxValue);

    /// <summary>
    /// Writes each material as "id,count" and leaves out those the player has none of. With 12 held
    /// and a most of 5, the entry says 5.
    /// </summary>
    private string[] Stock(Player player, Func<GrowMaterialMasterResponse, bool> isWanted, int most) =>
    [
        .. from row in tables.Master.GrowMaterialMasterResponses.Where(isWanted)
           let held = Math.Min(most, Count(player, ObjectCategory.CharacterGrowMaterial, row.MaterialId))
           where held > 0
           select $"{row.MaterialId},{held}",
    ];

    /// <summary>
    /// A character at its last stage has no next one, so it is never taken for one that can evolve.
    /// </summary>
    private bool CanPayEvolution(Player player, OwnedCharacter member) =>
        training.NextStageOf(member) is not null && server.Get<Possessions>().Has(player, NeedsOf(member));

    private async Task CraftAsync()
    {
        foreach (var slot in (await client.Service<IDeck>().GetAllDataAsync().Reply).DeckAccessorySlotUnlockInfos.Where(static slot => slot.IsReleasable))
        {
            // The list was fetched before the loop, and unlocking one slot may use up what another
            // needs. Each slot is therefore checked again just before its call.
            if (await Look(player => server.Get<DeckSlots>().InfosOf(player).Any(info => info.IsReleasable && (info.AccessoryCategory, info.Position) == (slot.AccessoryCategory, slot.Position))))
            {
                await client.Service<IDeck>().UnlockAccessorySlotAsync(slot.AccessoryCategory, slot.Position).Reply;
            }
        }

        // The recipe is chosen anew each time, because the craft before it has used up materials
        // and filled a place in the box.
        for (var crafts = 0; crafts < MostCrafts && await Look(NextRecipe) is { } recipe; crafts++)
        {
            await client.Service<IAccessory>().CraftAccessoryAsync(recipe.RecipeId, []).Reply;
        }
    }

    /// <summary>The best that can be made without touching what somebody needs to evolve; what was never made comes first.</summary>
    private RecipeRow? NextRecipe(Player player)
    {
        // Maps each material to the amounts that the deck's members need to evolve. NextRecipe
        // holds back the largest single amount, not the sum: if two members need 3 and 5 and a
        // recipe takes 2, the player must have 7. A material nobody needs gives an empty group,
        // which counts as 0.
        var saved = DeckMembers(player).Where(member => training.NextStageOf(member) is not null).SelectMany(NeedsOf).ToLookup(static need => need.Id, static need => need.Count);
        // Stops while MostCrafts places are still free: in a box of 100, from 95 accessories on.
        // Recipes that cost anything but accessory materials are passed over. False sorts before
        // true, so what was never crafted comes first, and then the higher rank.
        return player.Accessories.Count >= player.AccessoryBox.Size - MostCrafts ? null : server.Get<AccessoryTables>().Recipe
            .Where(recipe => server.Get<Recipes>().IsAvailable(player, recipe) && recipe.Needs.All(need => need.Category == ObjectCategory.AccessoryMaterial
                && Count(player, need.Category, need.Id) >= need.Count + saved[need.Id].DefaultIfEmpty().Max()))
            .OrderBy(recipe => player.Workshop.Crafted.Contains(recipe.RecipeId)).ThenByDescending(static recipe => recipe.Rank)
            .FirstOrDefault();
    }

    /// <summary>
    /// OfType also drops the nulls, so a group for which no character is found is skipped.
    /// </summary>
    private IEnumerable<OwnedCharacter> DeckMembers(Player player) =>
        player.DeckOf(Role).Members.Select(group => server.Get<CharacterRecords>().FindOfGroup(player, group)).OfType<OwnedCharacter>();

    private Reward[] NeedsOf(OwnedCharacter member) =>
        [.. tables.Characters[member.CharacterId].EvolutionMaterials.Select(static need => new Reward(ObjectCategory.AccessoryMaterial, need.MaterialId, need.Num))];

    private int Count(Player player, ObjectCategory category, int id = 0) => (int)server.Get<Possessions>().Count(player, category, id);
}
