using Solvane.Share.Responses.Asset;

namespace Solvane.Server;

internal sealed class RecipeRow
{
    /// <summary>No recipe is only there for a while.</summary>
    public static readonly DateTime Opens = new(2020, 1, 1);

    /// <inheritdoc cref="Opens"/>
    public static readonly DateTime Closes = new(2999, 1, 1);

    public int RecipeId { get; set; }

    public int BookId { get; set; }

    public string Name { get; set; } = "";

    public string Desc { get; set; } = "";

    public CraftCategory Craft { get; set; }

    public int RequireLevel { get; set; }

    public AccessoryRank Rank { get; set; }

    public AccessoryCategory Category { get; set; }

    /// <summary>Of its base skills, the strongest first.</summary>
    public int[] SupportSkillTypeIds { get; set; } = [];

    public Reward[] Needs { get; set; } = [];

    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    /// <summary>Below 0 unless avatars can wear it.</summary>
    public int AvatarPartSlotPatternId { get; set; }

    public bool IsFashionable { get; set; }

    /// <summary>Getting one of these releases the recipe.</summary>
    public int[] KeyMaterialIds { get; set; } = [];

    public int RequireTotalLuck { get; set; }

    /// <summary>The only role that can wear it, if there is one.</summary>
    public RoleType Role { get; set; }

    public bool NeedsKey => KeyMaterialIds.Length > 0;

    public IEnumerable<Reward> Materials => Needs.Where(static need => need.Category == ObjectCategory.AccessoryMaterial);
}

internal sealed class AccessoryGradeRow
{
    public AccessoryRank Rank { get; set; }

    public int Strength { get; set; }

    public int ExtraSlots { get; set; }

    public int CreateExp { get; set; }

    public int DissolutionGil { get; set; }

    public int RemakeItems { get; set; }

    /// <summary>The luck at which each bonus comes.</summary>
    public int[] LuckSteps { get; set; } = [];

    /// <summary>For crafting each quality, from the lowest up.</summary>
    public Reward[] BookRewards { get; set; } = [];
}

internal sealed class AccessoryQualityOddsRow
{
    public AccessoryQuality Quality { get; set; }

    /// <summary>In basis points.</summary>
    public int Chance { get; set; }

    /// <summary>How strong its skills are.</summary>
    public int Percent { get; set; }
}

internal sealed class AccessorySkillRow
{
    public int SupportSkillTypeId { get; set; }

    public int SupportSkillGroupId { get; set; }

    /// <summary>The rate for each point of strength.</summary>
    public int Unit { get; set; }
}

internal sealed class AccessoryExtraSlotRow
{
    public int Slot { get; set; }

    /// <summary>How strong its skills are beside a base skill.</summary>
    public int Percent { get; set; }

    public int[] SupportSkillTypeIds { get; set; } = [];
}
