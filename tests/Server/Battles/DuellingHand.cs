/*
 * Plays one seat of a guild fight by fixed rules, for a caller that calls Act as the field's time
 * moves on. Act raises the figure, aims at the living opponent with the least health and replaces
 * the queue by what Choose picks, for which StrengthOf ranks the attacks. No plan is kept between
 * calls.
 */
using Solvane.Server.Battles;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Battle;

namespace Server.Tests.Battles;

/// <summary>A player who fights well for a guild: rises at once, heals in time, and uses the strongest skill that is ready on the weakest opponent.</summary>
internal sealed class DuellingHand(GuildFight field, Seat seat)
{
    private const int ReactionMilliseconds = 500;

    private readonly BattlePlayer figure = seat.Player;

    public void Act()
    {
        // Acts at 500, 1000 and so on; at 550, or while the figure is waiting, the call does
        // nothing.
        if (field.Now % ReactionMilliseconds != 0 || figure.Waiting is not null)
        {
            return;
        }

        field.Raise(seat, figure.Id);
        if (figure.Opponents.Where(static opponent => !opponent.IsDead).MinBy(static opponent => opponent.Hp) is { } weakest)
        {
            figure.SetTarget(SkillTargetSideType.Enemies, weakest.Id);
        }

        figure.SetAutoAndQueue(isAuto: false, Choose() is { } skill ? [skill] : []);
    }

    /// <summary>
    /// The order decides: healing if a living friend is below half, then the mode, then the
    /// strongest attack. Null leaves the queue empty.
    /// </summary>
    private int? Choose()
    {
        var ready = figure.Skills.Where(static skill => skill.IsUsable).ToArray();
        return (figure.Friends.Any(static friend => !friend.IsDead && friend.HpRate < 0.5) ? Array.Find(ready, static skill => skill.Has(CommandSkillFeatureType.HealHp))?.Id : null)
            ?? (figure.Mode.IsUsable ? figure.Mode.Id : (int?)null)
            ?? ready.Where(static skill => skill.Has(CommandSkillFeatureType.HpAttack)).MaxBy(StrengthOf)?.Id;
    }

    /// <summary>
    /// A skill for all opponents counts once per living one: 100 per hit, two hits and three
    /// opponents make 600, against 200 for a single target.
    /// </summary>
    private double StrengthOf(Skill skill) => skill.Features.Where(static feature => feature.FeatureType == CommandSkillFeatureType.HpAttack).Sum(feature =>
        (((double)feature.Rate1Min * figure.Status.Attack) + ((double)feature.Rate2Min * figure.Status.Dexterity) + ((double)feature.Rate3Min * figure.Status.Recovery))
        * feature.ExecutionCountMax * (feature.TargetType == (int)SkillTargetType.All ? figure.Opponents.Count(static opponent => !opponent.IsDead) : 1));
}
