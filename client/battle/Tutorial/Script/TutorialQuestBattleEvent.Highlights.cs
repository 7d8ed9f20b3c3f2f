/*
 * Carries out the script steps that make something on the screen stand out, or let it go again.
 * ExecuteEvent runs Highlight for the event types that it does not handle itself. From the type
 * and the step's two values, Highlight works out a category and a setter, runs the setter, and
 * then sends a TutorialQuestEventMarker through OnMarkerStateChange. Two helpers set the command
 * skills and the enemies' target icons.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using static Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.TutorialQuestEventMarkerTargetDetailCategory;
using static Solvane.Share.Enums.TutorialQuestBattleEventType;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>Tells a marker what to point at, among the things that the views have highlighted.</summary>
/// <param name="MarkerKind">A pointer asks for a tap on the thing, an arrow only for a look; none hides the marker.</param>
/// <param name="MarkerId">Other than 0 for the second marker.</param>
/// <param name="IsSmall">For something as small as a number.</param>
public sealed record TutorialQuestEventMarker(
    TutorialQuestEventMarkerTargetDetailCategory TargetDetailCategory, TutorialMarkerKind? MarkerKind, int MarkerId = 0, bool IsSmall = false);

/// <remarks>The steps that make something stand out, and those that let it go again.</remarks>
public sealed partial class TutorialQuestBattleEvent
{
    private const int StunBarrierEffectId = 107000158;

    /// <summary>From here on, the second value of a member's highlight means an arrow, and its last digit the marker.</summary>
    private const int FirstArrowValue = 10;

    private void Highlight()
    {
        var type = master.EventType;
        // The direction comes from the enum member's name: whatever does not start with Clear
        // switches on, so a new clearing step must keep to that prefix.
        var isOn = !type.ToString().StartsWith("Clear", StringComparison.Ordinal);
        // On a highlight, 12 gives marker 12 % 10 = 2, and a value below 10 gives marker 0. The
        // clearing step carries the marker's id itself, so 2 here, or no value for 0.
        var markerId = type == ClearHighlightBattleMember ? Value2 ?? 0 : type == HighlightBattleMember && Value2 >= FirstArrowValue ? Value2.Value % FirstArrowValue : 0;
        (TutorialQuestEventMarkerTargetDetailCategory Category, Action Set) highlight = type switch
        {
            HighlightCommandSkillButton => (command, () => SetCommandSkillHighlight(HighlightStatus.HighlightAll)),
            BlinkCommandSkillButton => (command, () => SetCommandSkillHighlight(HighlightStatus.BlinkAll)),
            BlinkCommandSkillButtonCost => (command, () => SetCommandSkillHighlight(HighlightStatus.BlinkCost)),
            ClearHighlightCommandSkillButton => (command, () => SetCommandSkillHighlight(HighlightStatus.None)),
            HighlightModeSkillButton or ClearHighlightModeSkillButton => (mode, () => Field.CurrentPlayer.Player.Value.ModeSkill!.IsHighlighted.Value = isOn),
            HighlightWaitBar or ClearHighlightWaitBar => (waitBar, () => Shown(Value1).IsWaitBarHighlighted.Value = isOn),
            HighlightBattleMember or ClearHighlightBattleMember => (memberModel, () => Shown(Value1).IsModelHighlighted.Value = (isOn, markerId)),
            HighlightTarget or ClearHighlightTarget => (target, () => Field.IsTargetMarkerHighlighted.Value = isOn),
            HighlightMpBar or ClearHighlightMpBar => (mpBar, () => Field.IsMpBarHighlighted.Value = isOn),
            HighlightTpBar or ClearHighlightTpBar => (tpBar, () => Field.IsTpBarHighlighted.Value = isOn),
            HighlightEnemyPart or ClearHighlightEnemyPart => (enemyPart, () => (Shown(Value1) as Enemy)?.HighlightedPartId.Value = isOn ? Value2 : null),
            HighlightOtherPlayerTarget or ClearHighlightOtherPlayerTarget => (targetIcon, () => HighlightTargetIcons(isOn)),
            HighlightStunBarrear or ClearHighlightStunBarrear => (memberEffect, () => Shown(Value1).IsVfxHighlighted.Value = isOn ? StunBarrierEffectId : null),
            HighlightPositiveStatusEffects or ClearHighlightPositiveStatusEffects => (statusEffects, () => Shown(Value1).IsPositiveStatusEffectIconHighlighted.Value = isOn),
            _ => (none, () => logger.Debug($"Event type is not supported. type:{type}")),
        };
        // Runs before the marker is sent, since the marker looks among things already highlighted.
        highlight.Set();

        // The order of the cases counts. Null, which hides the marker, is tried first: for
        // clearing steps, a member without a second value, and enemy part -1. For a member, 3 then
        // gives a pointer and 12 an arrow; the mode skill's button gets a pointer only if the
        // first value is set.
        TutorialMarkerKind? kind = type switch
        {
            _ when !isOn || (type == HighlightBattleMember && Value2 is null) || (type == HighlightEnemyPart && Value2 == -1) => null,
            HighlightCommandSkillButton => TutorialMarkerKind.Pointer,
            HighlightModeSkillButton when Value1 is not null => TutorialMarkerKind.Pointer,
            HighlightBattleMember when Value2 < FirstArrowValue => TutorialMarkerKind.Pointer,
            _ => TutorialMarkerKind.Arrow,
        };
        // An unsupported type has only been logged, and sends no marker.
        if (highlight.Category != none)
        {
            Field.OnMarkerStateChange.OnNext(new(highlight.Category, kind, markerId, type == BlinkCommandSkillButtonCost));
        }
    }

    private void SetCommandSkillHighlight(HighlightStatus status)
    {
        // Clearing reaches all the command skills. Otherwise Value1 is one less than the position,
        // so 0 means the skill at position 1, and without Value1 none matches. Input is ignored
        // only while blinking.
        foreach (var skill in Field.CurrentPlayer.Player.Value.CommandSkills.Where(skill => status == HighlightStatus.None || skill.Position == Value1 + 1))
        {
            (skill.IsHighlighted.Value, skill.IgnoreInput.Value) = (status, status is HighlightStatus.BlinkAll or HighlightStatus.BlinkCost);
        }
    }

    private void HighlightTargetIcons(bool isOn)
    {
        // Without Value1, enemy.Id is compared with itself, so all the wave's enemies are marked;
        // switching off ignores Value1 and clears them all.
        foreach (var enemy in Field.CurrentWave.Value.Enemies.Members.Where(enemy => !isOn || enemy.Id == (Value1 ?? enemy.Id)))
        {
            enemy.IsTargetIconHighlighted.Value = isOn;
        }
    }
}
