/*
 * Decides when a player may enter their mode and what it costs in TP. The constructor derives the
 * flags from the member's TP and mode and the field's tutorial state. The recast, queue and tap
 * handling come from the base class, which asks this one for ChargeTimes and IsSealed.
 */
using Solvane.Share.HubResponses.Battle;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts.Skill;

/// <summary>The skill that spends a player's TP to put them into their mode.</summary>
public sealed class ModeSkill : ReservableSkill
{
    private readonly ModeSkillResponse response;

    public ModeSkill(BattleMember player, ModeSkillResponse response)
        : base(player, response.MemberSkillId)
    {
        // Must come before the streams below, as Cost reads it when the TP arrives.
        this.response = response;
        var field = player.BattleField;
        HasEnoughPoint = Latest(player.CurrentTp.Select(tp => tp >= Cost));
        CanReserve = Latest(player.IsInMode.Not());
        // Any awaited skill id holds it back, unlike in CommandSkill, where the awaited skill
        // passes.
        IsExecutable = Latest(FlagStreams.All(
            IsReady(), field.CanSkillReserve, field.TutorialWaitInputSkillId.Select(static id => id is null), field.TutorialModeSkillSealed.Not()));
    }

    /// <summary>Plays when a member enters its mode.</summary>
    public static QuorinDynamicAsset<SceneObject> InvokeEffect => AssetDefinitions.Get<SceneObject>("assetdefinitiontargets_commonsystemeffect/VfxMystery");

    public override string Identifier => "Mode Skill";

    public override CommandSkillType CommandSkillType => CommandSkillType.None;

    public int ModeSkillId => response.ModeSkillId;

    public int Cost => response.ModeSkillCost;

    public ReactiveProperty<bool> IsHighlighted { get; } = new(false);

    protected override (int Initial, int Recast, float Left) ChargeTimes =>
        (response.ModeSkillInitialChargeTime, response.ModeSkillRecastTime, response.CurrentChargeTimeSeconds);

    /// <summary>
    /// The same two tutorial conditions as in IsExecutable, read at the moment of the tap.
    /// </summary>
    protected override bool IsSealed => BattleMember.BattleField is { TutorialModeSkillSealed.Value: true } or { TutorialWaitInputSkillId.Value: not null };

    public void PreloadVisualEffect() =>
        BattleMember.BattleField.Visual.RequestEffectPoolOperation(new EffectPoolRequestParameters(BattleEffectPoolRequestType.Preload, InvokeEffect, 1));
}
