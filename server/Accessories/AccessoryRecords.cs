using Solvane.Share.Logics;
using Solvane.Share.Logics.Accessory;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Accessories as clients see them, and what they do for whoever wears them.</summary>
internal sealed class AccessoryRecords(AccessoryTables tables, TimeProvider time) : IFills<UserResponse>, IFills<SolvaneUserDataResponse>, IFills<InitialUserDataResponse>
{
    public int Order => HookOrder.Accessories;

    /// <summary>What dissolving one surely gives.</summary>
    public static Reward[] SureYield(AccessoryKind kind) => [Reward.Gil(kind.Grade.DissolutionGil), kind.Recipe.Materials.First() with { Count = 1 }];

    /// <summary>What dissolving one may give besides.</summary>
    public static Reward[] PossibleYield(AccessoryKind kind) => [.. kind.Recipe.Materials.Skip(1).Select(static material => material with { Count = 1 })];

    public void Fill(Player player, UserResponse record) => record.AccessoryMaxHasNum = player.AccessoryBox.Size;

    public void Fill(Player player, SolvaneUserDataResponse record) => record.AccessoryList = ListOf(player);

    public void Fill(Player player, InitialUserDataResponse record) => record.AccessoryListResponse = ListOf(player);

    public AccessoryKind KindOf(OwnedAccessory piece) => tables.Kinds[piece.AccessoryId];

    /// <summary>The best of each recipe counts.</summary>
    public int TotalLuckOf(Player player) => player.Accessories.GroupBy(piece => KindOf(piece).Recipe).Sum(static recipe => recipe.Max(static piece => piece.Luck));

    /// <summary>Whether its conditions and the player's total luck let a deck wear it.</summary>
    public bool CanWear(OwnedAccessory piece, RoleType role, int jobId, int totalLuck) => KindOf(piece).Master is var master
        && master.RequireTotalLuck <= totalLuck
        && master.AccessoryEquipConditions.All(condition => AccessoryLogics.CanEquip(condition.ConditionCategory, condition.ConditionParam, role, jobId));

    /// <summary>Base skills, extra skills and those that its luck has reached.</summary>
    public IEnumerable<SupportSkillMasterResponse> SkillsOf(OwnedAccessory piece) =>
        KindOf(piece).BaseSkills.Concat(ExtraSkillsOf(piece, piece.Extras)).Concat(LuckSkillsOf(piece)).Select(static skill => skill.Master);

    public AccessoryListResponse ListOf(Player player) =>
        new() { AccessoryResponses = [.. player.Accessories.Select(piece => Of(player, piece))], MaxHasNum = player.AccessoryBox.Size };

    /// <param name="extras">Other extra skills than it has.</param>
    public AccessoryResponse Of(Player owner, OwnedAccessory piece, int[]? extras = null)
    {
        var kind = KindOf(piece);
        return new()
        {
            UserAccessoryId = piece.Id,
            Uid = owner.Uid,
            AccessoryId = piece.AccessoryId,
            LockedDateTime = piece.Locked is { } locked ? time.ToLocal(locked) : null,
            GetDateTime = time.ToLocal(piece.Since),
            BaseSkills = kind.BaseSkills,
            ExtraSkills = ExtraSkillsOf(piece, extras ?? piece.Extras),
            DissolutionFixObjectResponses = Array.ConvertAll(SureYield(kind), static yield => yield.ToRecord()),
            DissolutionRandomObjectResponses = Array.ConvertAll(PossibleYield(kind), static yield => yield.ToRecord()),
            Luck = piece.Luck,
            ActiveLuckBonusSkills = LuckSkillsOf(piece),
            LuckBonusResponses = kind.LuckSteps,
            IsUsed = piece.IsUsed,
            CrafterName = piece.Maker,
        };
    }

    /// <summary>A slot or skill that is gone from the tables is left out.</summary>
    private AccessorySupportSkillResponse[] ExtraSkillsOf(OwnedAccessory piece, int[] extras) =>
        [.. KindOf(piece).ExtraSlots.Zip(extras).SelectMany(static slot => slot.First.Where(skill => skill.Number == slot.Second))];

    private AccessorySupportSkillResponse[] LuckSkillsOf(OwnedAccessory piece) =>
    [
        .. KindOf(piece).LuckSteps.Where(step => step.LuckFrom <= piece.Luck).Select(static step => new AccessorySupportSkillResponse
        {
            Master = new() { SupportSkillId = step.SupportSkillId, SupportSkillType = step.SupportSkillTypeId, Rate = step.Rate },
            EffectCategory = AccessoryEffectCategory.LuckBonus,
        }),
    ];
}
