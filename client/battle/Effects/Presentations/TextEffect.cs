/*
 * Borrows the name banner, places it and sets its text in LoadAsync, and shows it once playTrigger
 * fires. Its start time is zero, so Play only begins to wait and the trigger decides the moment.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The banner with the name of a great skill, right below the top panel, which stays in sight.</summary>
public sealed class TextEffect(string text, IBattleFieldPresenter field, IObservable<Unit> playTrigger) : PresentationEffectBase(TimeSpan.Zero)
{
    private EffectWrapper? banner;

    public override IObservable<Unit> LoadAsync() => field.Model.Visual.GetEffect(BattleEffectAssets.SummonText).Do(lent =>
    {
        banner = lent.AddTo(LifetimeDisposables);
        // For a panel anchored to the top, Y is its lower edge measured from the canvas's middle:
        // a canvas height of 1080, an anchored Y of 0, a pivot of 1 and a panel height of 100 give
        // 540 + 0 - 100 = 440.
        var (canvas, strip) = ((RectTransform)field.GetOverlayEffectCanvas().Transform, (RectTransform)field.GetTopPanel().Transform);
        lent.Value.Transform.SetParent(canvas, keepWorldPlace: false);
        (lent.Value.Transform.LocalPosition, lent.Value.Transform.LocalScale) = (new(0, (canvas.GetHeight() / 2) + strip.AnchoredPosition.Y - (strip.Pivot.Y * strip.GetHeight()), 0), Vector3.One);
        lent.Value.SetLayer(canvas.SceneObject.Layer);
        if (lent.Value.GetComponentInChildren<SpectacleTextEffect>(includeInactive: true) is { } words)
        {
            words.SetText(text);
        }
        else
        {
            Log.Info("【Error】SpectacleTextEffect is null!!!!!!!!!!!!");
        }
    }).ToUnit();

    protected override void Play() => playTrigger.Take(1).Subscribe(_ => banner?.Show()).AddTo(LifetimeDisposables);
}
