namespace Solvane.Quorin.Features.Render;

/// <summary>Gives an image another mask when its toggle goes on or off. Without one of its own, a state keeps the first mask.</summary>
[RequiresComponent(typeof(ToggleSprite))]
[RequiresComponent(typeof(AlphaMaskSprite))]
public sealed class ToggleAlphaMaskSprite : TalmetBehaviour
{
    [Stored]
    public Sprite? EnabledMaskSprite { get; set; }

    [Stored]
    public Sprite? DisabledMaskSprite { get; set; }

    protected override void OnInitialize()
    {
        var mask = GetComponent<AlphaMaskSprite>()!;
        EnabledMaskSprite ??= mask.maskSprite;
        DisabledMaskSprite ??= mask.maskSprite;
        GetComponent<ToggleSprite>()!.Enabled
            .Subscribe(isOn => mask.maskSprite = isOn ? EnabledMaskSprite : DisabledMaskSprite)
            .AddTo(LifetimeDisposables);
    }
}
