/*
 * Shows one reward through either the daily or the special effect. Initialize must run first, as
 * it takes from the effect elements the controllers that are restarted later. Both create methods
 * let Choose set what is visible, subscribe to the icon and then restart their effect. The daily
 * effect serves today's reward and the next one, which differ in renderer, number text, sound and
 * animator trigger.
 */
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>Shows the reward of a page large and shining.</summary>
public sealed class LoginBonusPickUpItemPresenter : SolvanePresenterBase<Unit>
{
    private EffectController _dailyPickUpItemEffect = null!;
    private EffectController _specialPickUpItemEffect = null!;

    [Stored]
    public EffectHolderElement DailyEffect { get; set; } = null!;

    [Stored]
    public SpriteRenderer DailyCurrentPickUpItemSpriteRenderer { get; set; } = null!;

    [Stored]
    public SpriteRenderer DailyNextPickUpItemSpriteRenderer { get; set; } = null!;

    [Stored]
    public TextElement DailyNextPickUpItemNumText { get; set; } = null!;

    [Stored]
    public EffectHolderElement SpecialEffect { get; set; } = null!;

    [Stored]
    public SpriteRenderer SpecialPickUpItemSpriteRenderer { get; set; } = null!;

    /// <summary>
    /// Serves today's daily reward as well as the special ones. Only the next daily reward has a
    /// number text of its own.
    /// </summary>
    [Stored]
    public TextElement PickUpItemNumText { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) =>
        (_dailyPickUpItemEffect, _specialPickUpItemEffect) = (DailyEffect.EffectController!, SpecialEffect.EffectController!);

    /// <param name="item">Nothing happens without one.</param>
    /// <param name="isNext">Whether it comes only tomorrow.</param>
    public void CreateDailyPickUpItem(ISolvaneObject? item, bool isNext)
    {
        if (item is null)
        {
            return;
        }

        Choose(DailyEffect, isNext ? DailyNextPickUpItemNumText : PickUpItemNumText, item);
        // The sound for the next reward is tied to the icon's arrival, not to this call, so it is
        // heard when the picture is there.
        item.Icon.Subscribe(icon =>
        {
            if (isNext)
            {
                SolvaneAudioPlayer.SE.Play("SE_1221");
            }

            (isNext ? DailyNextPickUpItemSpriteRenderer : DailyCurrentPickUpItemSpriteRenderer).Sprite = icon;
        }).AddTo(LifetimeDisposables);
        // The restart comes before the trigger, so that the trigger acts on the run that has just
        // begun.
        Restart(_dailyPickUpItemEffect);
        if (isNext)
        {
            _dailyPickUpItemEffect.SetParameters(new TriggerAnimatorParameter("Next"));
        }
    }

    public void CreateSpecialPickUpItem(ISolvaneObject? item)
    {
        if (item is null)
        {
            return;
        }

        Choose(SpecialEffect, PickUpItemNumText, item);
        item.Icon.Subscribe(icon => SpecialPickUpItemSpriteRenderer.Sprite = icon).AddTo(LifetimeDisposables);
        Restart(_specialPickUpItemEffect);
    }

    private static void Restart(EffectController effect)
    {
        // Stopping first makes the effect start over when it is still playing for the page before.
        effect.Stop(false);
        effect.Play();
    }

    /// <summary>
    /// The arguments are compared with the presenter's own elements, so exactly one effect and one
    /// number text stay visible and what the last page showed is hidden.
    /// </summary>
    private void Choose(EffectHolderElement effect, TextElement num, ISolvaneObject item)
    {
        num.Text = $"x{item.Num}";
        Show(DailyEffect, effect == DailyEffect);
        Show(SpecialEffect, effect == SpecialEffect);
        Show(PickUpItemNumText, num == PickUpItemNumText);
        Show(DailyNextPickUpItemNumText, num == DailyNextPickUpItemNumText);

        static void Show(UIElement element, bool isShown) => element.Show(isShown);
    }
}
