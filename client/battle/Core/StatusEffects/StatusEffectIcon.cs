using Solvane.Share.Responses.Skill;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>One of the pictures of a status effect, with what is written on it.</summary>
public sealed class StatusEffectIcon(StatusEffect statusEffect, StatusEffectIconAssetMasterResponse icon)
{
    public LazyObservable<Sprite?> IconSprite { get; } = new(() => icon.IconAsset.LoadSpriteAsync());

    /// <summary>Shown in place of the level, if there is one.</summary>
    public int? ViewLevel => icon.ViewLevel;

    public IReadOnlyReactiveProperty<int> Level => statusEffect.Level;

    public IReadOnlyReactiveProperty<int> RemainCount => statusEffect.RemainCount;

    public IReadOnlyReactiveProperty<int> RemainMilliseconds => statusEffect.RemainMilliseconds;

    public IReadOnlyReactiveProperty<bool> IsFlash => statusEffect.IsFlash;

    public bool IsPositiveStatusEffectViewType => statusEffect.ViewType == StatusEffectViewType.Positive;

    public bool IsNegativeStatusEffectViewType => statusEffect.ViewType == StatusEffectViewType.Negative;

    public bool IsStunBarrier => statusEffect.ViewType == StatusEffectViewType.StunBarrier;
}
