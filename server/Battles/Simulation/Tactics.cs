namespace Solvane.Server.Battles;

/// <summary>What a player on auto does next.</summary>
internal static class Tactics
{
    private const double Urgent = 0.5;
    private const double Hurt = 0.7;
    private const double Drained = 0.25;

    /// <summary>The id of a command skill or of the mode. None when nothing ready would be of use.</summary>
    /// <param name="player">Who is on auto.</param>
    /// <param name="saved">The points that aren't to be spent now.</param>
    public static int? Choose(BattlePlayer player, CostTypes? saved = null)
    {
        var ready = player.Skills.Where(skill => skill.IsUsable && skill.Master.CostTypes != saved && !IsKept(player, skill) && IsOfUse(player, skill)).ToArray();
        player.Simulation.Random.Shuffle(ready);
        var urgent = player.Strategy == AutoOperationStrategyType.ColosseumDefensive ? Hurt : Urgent;
        var rescue = Array.Find(ready, skill => Raises(player, skill))
            ?? (IsAnyBelow(player, urgent) ? Array.Find(ready, static skill => skill.Has(CommandSkillFeatureType.HealHp)) : null);
        if (rescue is null && player.Mode.IsUsable && !player.IsInMode && saved != CostTypes.Tp)
        {
            return player.Mode.Id;
        }

        return (rescue
            ?? Array.Find(ready, static skill => skill.Pauses)
            ?? (Favourite(player.Strategy) is { } favourite ? FindFavourite(ready, favourite) : null)
            ?? ready.FirstOrDefault())?.Id;
    }

    /// <summary>Whether it is time to heal somebody.</summary>
    public static bool IsHurt(Member member) => member is { IsDead: false, HpRate: < Hurt };

    private static CommandSkillCategory? Favourite(AutoOperationStrategyType strategy) => strategy switch
    {
        AutoOperationStrategyType.ColosseumDebuffFocused => CommandSkillCategory.Weakening,
        AutoOperationStrategyType.ColosseumOffensive => CommandSkillCategory.Attack,
        AutoOperationStrategyType.ColosseumDefensive => CommandSkillCategory.Support,
        _ => null,
    };

    /// <summary>Limited skills are of use for a moment only, which would pass while there is always something else that the strategy favours.</summary>
    private static Skill? FindFavourite(Skill[] ready, CommandSkillCategory favourite) =>
        Array.Find(ready, static skill => skill.Type == CommandSkillType.Limitation) ?? Array.Find(ready, skill => skill.Master.CommandSkillCategory == favourite);

    private static bool IsOfUse(BattlePlayer player, Skill skill) => Raises(player, skill) || skill.Features[0] switch
    {
        { FeatureType: CommandSkillFeatureType.ResurrectionByPercent } => skill.Has(CommandSkillFeatureType.HealHp) && IsAnyBelow(player, Urgent),
        { FeatureType: CommandSkillFeatureType.HealHp } => IsAnyBelow(player, Hurt),
        { FeatureType: CommandSkillFeatureType.HealHpByPercent } => player.HpRate < Urgent,
        { FeatureType: CommandSkillFeatureType.HealMpByPercent } => player.Mp < player.Status.MaxMp * Drained,
        { FeatureType: CommandSkillFeatureType.AttachPositiveStatusEffect, StatusEffectId: { } id } => !player.Effects.HasCategoryOf(id),
        { FeatureType: CommandSkillFeatureType.AttachNegativeStatusEffect, StatusEffectId: { } id } =>
            player.Opponents.Any(opponent => !opponent.IsDead && !opponent.Effects.HasCategoryOf(id) && opponent.ResistanceTo(id) < 10_000
                && (skill.Type != CommandSkillType.Limitation || opponent.Waiting is { Pauses: true })),
        _ => true,
    };

    /// <summary>Whoever was stunned can't be stunned again before they have acted, so a boss is stunned out of its great skill and of no other.</summary>
    private static bool IsKept(BattlePlayer player, Skill skill) =>
        skill.IsSureStun && player.Threat is null && player.Opponents.Any(static opponent => !opponent.IsDead && opponent.Skills.Any(static other => other.IsSpecial));

    private static bool Raises(BattlePlayer player, Skill skill) =>
        skill.Has(CommandSkillFeatureType.ResurrectionByPercent) && player.Friends.Any(static friend => friend.IsDown);

    private static bool IsAnyBelow(BattlePlayer player, double hpRate) => player.Friends.Any(friend => !friend.IsDead && friend.HpRate < hpRate);
}
