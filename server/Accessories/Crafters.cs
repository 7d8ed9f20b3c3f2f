using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;

namespace Solvane.Server;

internal sealed class WorkshopState
{
    /// <summary>Where the player crafts now.</summary>
    public CraftCategory Craft { get; set; } = CraftCategory.Initial;

    public Dictionary<CraftCategory, int> Exp { get; set; } = [];

    /// <summary>Recipes whose key material has come.</summary>
    public HashSet<int> Released { get; set; } = [];

    /// <summary>Recipes that the player has been told of.</summary>
    public HashSet<int> Announced { get; set; } = [];

    public HashSet<int> Crafted { get; set; } = [];

    public HashSet<int> Favorites { get; set; } = [];
}

internal static class PlayerWorkshop
{
    extension(Player player)
    {
        public WorkshopState Workshop => player.Section<WorkshopState>();
    }
}

/// <summary>A player's five crafters, each with a level of their own.</summary>
internal sealed class Crafters(WorkshopTables tables, AccessoryTables accessories, Possessions possessions, Deeds deeds) : IFills<InitialUserDataResponse>
{
    public int Order => HookOrder.Accessories;

    public int MaxLevel => tables.CrafterLevel[^1].Level;

    public void Fill(Player player, InitialUserDataResponse record) => record.CrafterResponses = Array.ConvertAll(tables.Workshop, row => Of(player, row.Craft));

    public int LevelOf(Player player, CraftCategory craft)
    {
        var exp = player.Workshop.Exp.GetValueOrDefault(craft);
        return tables.CrafterLevel.Last(row => row.TotalExp <= exp).Level;
    }

    public int HighestLevelOf(Player player) => tables.Workshop.Max(row => LevelOf(player, row.Craft));

    /// <summary>How far the present crafter is. At the top level the gauge is full.</summary>
    public (int Level, int Exp, int NeededExp) GaugeOf(Player player)
    {
        var level = LevelOf(player, player.Workshop.Craft);
        var next = Math.Min(level, MaxLevel - 1);
        var start = tables.CrafterLevel[next - 1].TotalExp;
        return (level, player.Workshop.Exp.GetValueOrDefault(player.Workshop.Craft) - start, tables.CrafterLevel[next].TotalExp - start);
    }

    /// <summary>Those that the present crafter has learnt.</summary>
    public CrafterSkillRow[] SkillsOf(Player player)
    {
        var (craft, level) = (player.Workshop.Craft, LevelOf(player, player.Workshop.Craft));
        return Array.FindAll(tables.CrafterSkill, skill => skill.Craft == craft && skill.RequireLevel <= level);
    }

    public void AddExp(Player player, CraftCategory craft, int exp)
    {
        player.Workshop.Exp[craft] = Math.Min(player.Workshop.Exp.GetValueOrDefault(craft) + exp, tables.CrafterLevel[^1].TotalExp);
        deeds.Reach(player, Deed.CrafterLevel, LevelOf(player, craft));
    }

    /// <summary>Leaving the beginner is free once they have come far enough; any later change costs a letter.</summary>
    public void Change(Player player, CraftCategory craft)
    {
        var workshop = player.Workshop;
        Refusal.Unless(Enum.IsDefined(craft) && craft != CraftCategory.Initial && craft != workshop.Craft);
        if (workshop.Craft == CraftCategory.Initial)
        {
            Refusal.Unless(LevelOf(player, workshop.Craft) >= GameRules.LevelToLeaveBeginner, $"工匠達到Lv{GameRules.LevelToLeaveBeginner}後，才能更換工匠。");
        }
        else
        {
            possessions.Take(player, Reward.Item(BazaarConstants.CrafterChangeBookId));
        }

        workshop.Craft = craft;
    }

    public CrafterResponse Of(Player player) => Of(player, player.Workshop.Craft);

    public CrafterResponse Of(Player player, CraftCategory craft)
    {
        var row = tables.Workshop.First(row => row.Craft == craft);
        var examples = accessories.Recipe.Where(recipe => recipe.Craft == craft && !recipe.NeedsKey).Select(static recipe => recipe.Name).ToArray();
        return new()
        {
            CraftCategory = craft,
            Name = row.Name,
            CrafterLevel = LevelOf(player, craft),
            ShortName = row.ShortName,
            Desc = row.Desc,
            NaviMessage = row.NaviMessage,
            IsActive = craft == player.Workshop.Craft,
            ExampleAccessory1 = examples[0],
            ExampleAccessory2 = examples[examples.Length / 2],
            ExampleAccessory3 = examples[^1],
        };
    }

    public CrafterDetailResponse DetailOf(Player player)
    {
        var (crafter, gauge) = (Of(player), GaugeOf(player));
        return new()
        {
            Name = crafter.Name,
            CraftCategory = crafter.CraftCategory,
            CrafterLevel = gauge.Level,
            CrafterCurrentGaugeExp = gauge.Exp,
            CrafterMaxGaugeExp = gauge.NeededExp,
            CrafterSkillResponses =
            [
                .. tables.CrafterSkill.Where(skill => skill.Craft == crafter.CraftCategory).Select(skill => new CrafterSkillResponse
                {
                    CrafterSkillId = skill.CrafterSkillId,
                    Name = skill.Name,
                    Desc = skill.Desc,
                    SkillLevel = 1,
                    RequireLevel = skill.RequireLevel,
                    IsAvailable = skill.RequireLevel <= gauge.Level,
                    Icon = skill.Icon,
                }),
            ],
        };
    }
}
