using Solvane.Share.Logics.Accessory;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server;

/// <summary>What designers write of accessories. The clients' tables, with a row for each quality and skill, are made from it.</summary>
internal sealed class AccessoryTables : ITables
{
    public const int MostExtraSlots = 3;

    /// <summary>How much weaker a recipe's further base skills are than its first.</summary>
    private const int LesserSkillPercent = 50;

    /// <summary>What a step of luck adds to the first base skill. The step beyond ordinary mixing adds twice as much.</summary>
    private const int LuckStepPercent = 25;

    private const int FirstAccessoryId = 2001;
    private const int FirstSupportSkillId = 500_000_000;
    private const int SupportSkillIdsPerType = 100_000;

    private readonly Dictionary<int, AccessoryKind> kinds = [];

    public RecipeRow[] Recipe { get; set; } = [];

    public AccessoryGradeRow[] AccessoryGrade { get; set; } = [];

    /// <summary>From the lowest quality up.</summary>
    public AccessoryQualityOddsRow[] AccessoryQualityOdds { get; set; } = [];

    public AccessorySkillRow[] AccessorySkill { get; set; } = [];

    public AccessoryExtraSlotRow[] AccessoryExtraSlot { get; set; } = [];

    /// <summary>By accessory id.</summary>
    public IReadOnlyDictionary<int, AccessoryKind> Kinds => kinds;

    public RecipeRow? FindRecipe(int recipeId) => Array.Find(Recipe, recipe => recipe.RecipeId == recipeId);

    /// <summary>What is only worn for its looks has one quality, which then stands for all.</summary>
    public AccessoryKind KindOf(RecipeRow recipe, AccessoryQuality quality = AccessoryQuality.CQ) =>
        kinds[IdOf(recipe, recipe.IsFashionable ? 0 : Array.FindIndex(AccessoryQualityOdds, odds => odds.Quality == quality))];

    public void Complete(GameTables tables)
    {
        foreach (var recipe in Recipe)
        {
            foreach (var (index, quality) in AccessoryQualityOdds.Take(recipe.IsFashionable ? 1 : int.MaxValue).Index())
            {
                kinds.Add(IdOf(recipe, index), Describe(recipe, quality, index));
            }
        }

        var master = tables.Master;
        master.AccessoryMasterResponse = [.. kinds.Values.Select(static kind => kind.Master)];
        master.AccessoryRecipeMasterResponse = Array.ConvertAll(Recipe, RecipeMasterOf);
        master.AccessoryRecipeRequireMaterialMasterResponse =
        [
            .. from recipe in Recipe
               from need in recipe.Needs
               select new AccessoryRecipeRequireMaterialMasterResponse { RecipeId = recipe.RecipeId, RequireAccessoryMaterial = need.ToRecord() },
        ];
        master.AccessoryBaseEffectMasterResponse = [.. kinds.Values.SelectMany(BaseEffectsOf)];
        master.AccessoryExtraEffectMasterResponse = [.. kinds.Values.SelectMany(ExtraEffectsOf)];
        Array.ForEach(master.AccessoryMaterialMasterResponse, static material => material.IconWithFrame = material.IconWithoutFrame);
    }

    private static int IdOf(RecipeRow recipe, int qualityIndex) => FirstAccessoryId + (recipe.BookId * 10) + qualityIndex;

    private static AccessoryRecipeMasterResponse RecipeMasterOf(RecipeRow recipe) => new()
    {
        RecipeId = recipe.RecipeId,
        BaseAccessoryId = IdOf(recipe, 0),
        Name = recipe.Name,
        Desc = recipe.Desc,
        CraftCategory = (int)recipe.Craft,
        RequireLevel = recipe.RequireLevel,
        IsNeedReleaseKey = recipe.NeedsKey,
        ReleaseDateTime = RecipeRow.Opens,
        CloseDateTime = RecipeRow.Closes,
        Icon = recipe.Icon,
        IconLarge = recipe.Icon,
        KeyMaterialIds = recipe.KeyMaterialIds,
    };

    private static IEnumerable<AccessoryBaseEffectMasterResponse> BaseEffectsOf(AccessoryKind kind) => kind.BaseSkills.Select(skill => new AccessoryBaseEffectMasterResponse
    {
        AccessoryId = kind.Master.AccessoryId,
        SupportSkillId = skill.Master.SupportSkillId,
        SupportSkillTypeId = skill.Master.SupportSkillType,
        Order = skill.Slot,
    });

    private static IEnumerable<AccessoryExtraEffectMasterResponse> ExtraEffectsOf(AccessoryKind kind) =>
        from slot in kind.ExtraSlots
        from skill in slot
        select new AccessoryExtraEffectMasterResponse
        {
            AccessoryId = kind.Master.AccessoryId,
            Slot = skill.Slot,
            Sequence = skill.Number,
            SupportSkillId = skill.Master.SupportSkillId,
            SupportSkillTypeId = skill.Master.SupportSkillType,
            Rate = skill.Master.Rate,
        };

    private AccessoryKind Describe(RecipeRow recipe, AccessoryQualityOddsRow quality, int qualityIndex)
    {
        var grade = AccessoryGrade.First(row => row.Rank == recipe.Rank);
        var slots = AccessoryExtraSlot.Take(recipe.IsFashionable ? 0 : grade.ExtraSlots).ToArray();
        return new(
            recipe,
            grade,
            MasterOf(recipe, grade, quality.Quality, qualityIndex, slots.Length),
            [.. recipe.SupportSkillTypeIds.Select((type, index) => Skill(type, index == 0 ? 100 : LesserSkillPercent, AccessoryEffectCategory.BaseEffect, index + 1, 0))],
            [.. slots.Select(slot => slot.SupportSkillTypeIds.Select((type, index) => Skill(type, slot.Percent, AccessoryEffectCategory.ExtraEffect, slot.Slot, index + 1)).ToArray())],
            Array.ConvertAll(grade.LuckSteps, luck => LuckStep(recipe, grade, luck)));

        AccessorySupportSkillResponse Skill(int type, int percent, AccessoryEffectCategory category, int slot, int number) =>
            new() { Master = SkillOf(type, grade, percent * quality.Percent / 100), EffectCategory = category, Slot = slot, Number = number };
    }

    private AccessoryMasterResponse MasterOf(RecipeRow recipe, AccessoryGradeRow grade, AccessoryQuality quality, int qualityIndex, int extraSlots) => new()
    {
        AccessoryId = IdOf(recipe, qualityIndex),
        RecipeId = recipe.RecipeId,
        Name = recipe.Name,
        Desc = recipe.Desc,
        Rank = recipe.Rank,
        BookId = recipe.BookId,
        Quality = quality,
        CraftCategory = (int)recipe.Craft,
        AccessoryCategory = recipe.Category,
        AvatarPartSlotPatternId = recipe.AvatarPartSlotPatternId,
        CreateExp = grade.CreateExp,
        ExtraEffectNum = extraSlots,
        CanDeal = !recipe.NeedsKey,
        LuckBonusId = recipe.RecipeId,
        BookRewardMasters = [new() { AccessoryId = IdOf(recipe, qualityIndex), ItemRaw = grade.BookRewards[qualityIndex].ToRecord() }],
        AccessoryEquipConditions = recipe.Role == RoleType.None
            ? []
            : [new() { ConditionCategory = AccessoryEquipConditionCategory.RoleRestriction, ConditionParam = (int)recipe.Role }],
        SupportSkillGroupIds = [.. recipe.SupportSkillTypeIds.Select(type => SkillRow(type).SupportSkillGroupId).Distinct()],
        RequireTotalLuck = recipe.RequireTotalLuck,
        IsFashionable = recipe.IsFashionable,
    };

    private AccessoryLuckBonusResponse LuckStep(RecipeRow recipe, AccessoryGradeRow grade, int luck)
    {
        var skill = SkillOf(recipe.SupportSkillTypeIds[0], grade, luck > AccessoryLogics.GetMaxNormalMixLuck(recipe.Rank) ? 2 * LuckStepPercent : LuckStepPercent);
        return new() { LuckBonusId = recipe.RecipeId, LuckFrom = luck, SupportSkillId = skill.SupportSkillId, SupportSkillTypeId = skill.SupportSkillType, Rate = skill.Rate };
    }

    private SupportSkillMasterResponse SkillOf(int type, AccessoryGradeRow grade, int percent)
    {
        var rate = grade.Strength * SkillRow(type).Unit * percent / 100;
        return new() { SupportSkillId = FirstSupportSkillId + (type * SupportSkillIdsPerType) + rate, SupportSkillType = type, Rate = rate };
    }

    private AccessorySkillRow SkillRow(int type) =>
        Array.Find(AccessorySkill, row => row.SupportSkillTypeId == type) ?? throw new FormatException($"{nameof(AccessorySkill)} has no row for the skill type {type}.");
}

/// <summary>An accessory at one quality.</summary>
/// <param name="ExtraSlots">For each slot, the skills of which it gets one, each as likely as the others.</param>
internal sealed record AccessoryKind(
    RecipeRow Recipe,
    AccessoryGradeRow Grade,
    AccessoryMasterResponse Master,
    AccessorySupportSkillResponse[] BaseSkills,
    AccessorySupportSkillResponse[][] ExtraSlots,
    AccessoryLuckBonusResponse[] LuckSteps)
{
    /// <summary>The numbers, from 1, of a skill for each slot.</summary>
    public int[] RollExtras(Random random) => Array.ConvertAll(ExtraSlots, slot => random.Pick(slot).Number);
}
