using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service;
using Solvane.Service.Api;
using Solvane.Service2.Api2;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Job;

namespace Server.Tests.Playthrough;

/// <summary>What a sensible player does between two battles. It looks around freely, but changes things only by calls.</summary>
internal sealed class Household(GameClient client, GameServer server, Diary diary, TimeProvider time)
{
    public const RoleType Role = RoleType.Fighter;
    public const int DeckId = 1;

    private const int TenDraws = 103;
    private const int OneDraw = 101;
    private const int Ticket = 102;
    private const int GoldenTicket = 104;

    /// <summary>Of a material that no evolution or slot is waiting for, a crafter uses all.</summary>
    private const int MostCrafts = 5;

    public async Task TidyAsync()
    {
        await CollectAsync();
        while (await DrawAsync())
        {
            await CollectAsync();
        }

        await LearnAsync();
        await FeedAsync();
        await client.Service<IDeck>().EditRecommendAsync(Role, DeckId, StatusCategory.None, Elements.None).Reply;
        await CraftAsync();
        await client.Service<IDeck>().EditRecommendAccessoryAsync(Role, DeckId, DeckAccessoryPriorityCategory.Overall, false, false).Reply;
    }

    /// <summary>What the deck's members need to evolve, those first who need least.</summary>
    public Task<Reward[]> MissingForEvolutionAsync() => Look(player => DeckMembers(player)
        .Where(member => server.Get<Training>().NextStageOf(member) is not null)
        .Select(member => NeedsOf(member).Where(need => !server.Get<Possessions>().Has(player, need)).ToArray())
        .Where(static needs => needs.Length > 0)
        .MinBy(static needs => needs.Length) ?? []);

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

        while ((await client.Service<IMission>().GetCurrentMissionsAsync().Reply).NormalMissions.FirstOrDefault(static mission => mission.Status == MissionStatus.Achieved) is { } done)
        {
            await client.Service<IMission>().OpenNormalMissionRewardAsync(done.MissionScheduleId, done.MissionGroupId, done.MissionOrder).Reply;
        }

        var gifts = await client.Service<IGift>().GetPagedUserGiftsAsync(1).Reply;
        if (gifts.PagedUserGifts.Length > 0)
        {
            await client.Service<IGift>().BulkOpenGiftAsync([.. gifts.PagedUserGifts.Select(static gift => gift.UserGiftId)], 1).Reply;
        }
    }

    private async Task<bool> DrawAsync()
    {
        var (jewels, tickets, golden, hasDrawn) = await Look(player => (
            Count(player, ObjectCategory.Jewel), Count(player, ObjectCategory.GachaTicket, 1), Count(player, ObjectCategory.GachaTicket, 2), player.Summons.Counts.ContainsKey(OneDraw)));
        var gacha = golden > 0 ? GoldenTicket : tickets > 0 ? Ticket : !hasDrawn && jewels >= 10 ? OneDraw : jewels >= 250 ? TenDraws : 0;
        if (gacha == 0)
        {
            return false;
        }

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
            var step = await jobs.AutoActivateCalculationAsync(best).Reply;
            if (step.ResultCode == JobBoardActivationResultCode.Branch)
            {
                var end = await Look(player => server.Get<JobBoards>().Of(best).Last(static node => node.IsTerminal).Id);
                step = await jobs.AutoActivateCalculationAsync(best, end).Reply;
            }

            if (step.ActivatedNodes.Length == 0)
            {
                return;
            }

            await jobs.ActivateNodesAsync(best, step.LastNodeId, true).Reply;
            if (await Look(BestJob) is var next && next != best)
            {
                best = next;
                await client.Service<IDeck>().EditJobAsync(Role, DeckId, best).Reply;
            }
        }

        int BestJob(Player player) => player.Jobs.Where(job => server.Get<GameTables>().Jobs[job].RoleType == Role).MaxBy(job => server.Get<GameTables>().Jobs[job].JobRank);
    }

    /// <summary>Everybody in the deck gets the same, until somebody can evolve.</summary>
    private async Task FeedAsync()
    {
        var (groups, materials, ripe, skill) = await Look(player =>
        {
            var (tables, training, characters) = (server.Get<GameTables>(), server.Get<Training>(), server.Get<CharacterRecords>());
            var members = DeckMembers(player).ToArray();
            var hungry = members.Where(member => training.RoomOf(member) > 0).Select(member => tables.Characters[member.CharacterId].CharacterGroupId).ToArray();
            var pupil = members.FirstOrDefault(member => member.SkillLevel < characters.MaxSkillLevelOf(member))?.CharacterId ?? 0;
            return (
                hungry,
                Stock(CharacterGrowMaterialType.ExperienceMaterial, int.MaxValue),
                members.Where(member => training is var _ && training.NextStageOf(member) is not null && training.RoomOf(member) == 0
                    && server.Get<Possessions>().Has(player, NeedsOf(member))).Select(static member => member.CharacterId).FirstOrDefault(),
                (Pupil: pupil, Notes: Stock(CharacterGrowMaterialType.SkillLevelMaterial, 5).Take(1).ToArray()));

            string[] Stock(CharacterGrowMaterialType type, int most) =>
            [
                .. from row in tables.Master.GrowMaterialMasterResponses
                   where row.Type == type && (row.CanBulkUse || type == CharacterGrowMaterialType.SkillLevelMaterial)
                   let held = Math.Min(most, Count(player, ObjectCategory.CharacterGrowMaterial, row.MaterialId))
                   where held > 0
                   select $"{row.MaterialId},{held}",
            ];
        });
        if (groups.Length > 0 && materials.Length > 0)
        {
            await client.Service<ICharacter>().UseGrowMaterialBulkAsync(groups, materials).Reply;
        }

        if (skill is { Pupil: > 0, Notes.Length: > 0 })
        {
            await client.Service<ICharacter>().UseSkillGrowMaterialAsync(skill.Pupil, skill.Notes).Reply;
        }

        if (ripe > 0)
        {
            await client.Service<ICharacter>().UseEvolutionMaterialAsync(ripe).Reply;
            diary.Note($"         evolved {server.Get<GameTables>().Characters[ripe].Name}");
        }
    }

    private async Task CraftAsync()
    {
        foreach (var slot in (await client.Service<IDeck>().GetAllDataAsync().Reply).DeckAccessorySlotUnlockInfos.Where(static slot => slot.IsReleasable))
        {
            if (await Look(player => server.Get<DeckSlots>().InfosOf(player).Any(info => info.IsReleasable && (info.AccessoryCategory, info.Position) == (slot.AccessoryCategory, slot.Position))))
            {
                await client.Service<IDeck>().UnlockAccessorySlotAsync(slot.AccessoryCategory, slot.Position).Reply;
            }
        }

        for (var crafts = 0; crafts < MostCrafts && await Look(NextRecipe) is { } recipe; crafts++)
        {
            await client.Service<IAccessory>().CraftAccessoryAsync(recipe.RecipeId, []).Reply;
        }
    }

    /// <summary>The best that can be made without touching what somebody needs to evolve; what was never made comes first.</summary>
    private RecipeRow? NextRecipe(Player player)
    {
        var saved = DeckMembers(player).Where(member => server.Get<Training>().NextStageOf(member) is not null).SelectMany(NeedsOf).ToLookup(static need => need.Id, static need => need.Count);
        return player.Accessories.Count >= player.AccessoryBox.Size - MostCrafts ? null : server.Get<AccessoryTables>().Recipe
            .Where(recipe => server.Get<Recipes>().IsAvailable(player, recipe) && recipe.Needs.All(need => need.Category == ObjectCategory.AccessoryMaterial
                && Count(player, need.Category, need.Id) >= need.Count + saved[need.Id].DefaultIfEmpty().Max()))
            .OrderBy(recipe => player.Workshop.Crafted.Contains(recipe.RecipeId)).ThenByDescending(static recipe => recipe.Rank)
            .FirstOrDefault();
    }

    private IEnumerable<OwnedCharacter> DeckMembers(Player player) =>
        player.DeckOf(Role).Members.Select(group => server.Get<CharacterRecords>().FindOfGroup(player, group)).OfType<OwnedCharacter>();

    private Reward[] NeedsOf(OwnedCharacter member) =>
        [.. server.Get<GameTables>().Characters[member.CharacterId].EvolutionMaterials.Select(static need => new Reward(ObjectCategory.AccessoryMaterial, need.MaterialId, need.Num))];

    private int Count(Player player, ObjectCategory category, int id = 0) => (int)server.Get<Possessions>().Count(player, category, id);
}
