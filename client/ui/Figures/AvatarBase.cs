/*
 * Adds to the general figure what players' figures share: the facing rule and two overlays built
 * from one in-mode effect. SetOverlayEffect lets the base class handle each type first, then puts
 * the in-mode effect in place for these two.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>The base of players' figures. Their art looks the other way, so that they face their enemies as they are.</summary>
public abstract class AvatarBase : SpineFigure
{
    public abstract IPlayerBattleAction AvatarBaseAction { get; }

    public override bool IsFacingRight() => Flip;

    public override void SetOverlayEffect(SpineFigureOverlayEffectType newOverlayEffectType)
    {
        // Compared before the base call, which may change OverlayEffectType.
        var isNew = newOverlayEffectType != OverlayEffectType;
        base.SetOverlayEffect(newOverlayEffectType);
        // The "or" belongs to the pattern, so isNew guards both types: setting the same one again
        // doesn't rebuild the overlay.
        if (isNew && newOverlayEffectType is SpineFigureOverlayEffectType.InMode or SpineFigureOverlayEffectType.ResurrectionBuff)
        {
            ReplaceOverlayEffect(new SpineFigureOverlayEffectInMode(
                this,
                AuraWaveTexture,
                FlipReactiveProperty,
                newOverlayEffectType == SpineFigureOverlayEffectType.ResurrectionBuff
                    ? SpineFigureOverlayEffectInModeExtentionType.ResurrectionBuff
                    : SpineFigureOverlayEffectInModeExtentionType.Normal));
        }
    }
}
