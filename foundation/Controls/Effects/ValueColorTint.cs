/*
 * Writes one grey level, chosen by a reactive flag, to the canvas renderers of the listed
 * graphics. Tint runs for each value of the flag and again on activation. The flag is stored
 * through a plain field, which the save and load notices copy from and to.
 */
using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI;

/// <summary>Dims graphics through their renderers, so that their own colours stay.</summary>
[Stylable]
[SingleComponent]
public sealed class ValueColorTint : TalmetBehaviour, IStoredNotices
{
    private static readonly Logger Logger = new(typeof(ValueColorTint).FullName!);

    public Graphic?[] Graphics = [];

    /// <summary>The brightness while enabled.</summary>
    public float EnableValue = 1;

    /// <summary>The brightness while disabled.</summary>
    public float DisableValue = 0.5f;

    /// <summary>What content files and copies keep of <see cref="Enable"/>.</summary>
    [Stored]
    private bool enable = true;

    public ReactiveProperty<bool> Enable { get; set; } = new(true);

    void IStoredNotices.OnBeforeSave() => enable = Enable.Value;

    void IStoredNotices.OnAfterLoad() => Enable.Value = enable;

    protected override void OnInitialize()
    {
        LifetimeDisposables.Add(Enable.Subscribe(_ => Tint(warns: true)));
        base.OnInitialize();
    }

    protected override void OnActivate()
    {
        Tint(warns: false);
        base.OnActivate();
    }

    private void Tint(bool warns)
    {
        // Clamped, so an EnableValue of 1.5 tints like 1.
        var value = Math.Clamp(Enable.Value ? EnableValue : DisableValue, 0, 1);
        foreach (var graphic in Graphics)
        {
            // A graphic that is null, dead or without a renderer is skipped and the rest are still
            // tinted; activation passes over it without logging.
            if (graphic.Alive()?.CanvasRenderer is { } renderer)
            {
                renderer.Color = new(value, value, value);
            }
            else if (warns)
            {
                Logger.WarningFormat("Missing canvasRenderer of graphics :{0}", graphic);
            }
        }
    }
}
