/*
 * Subscribes itself to a stored flag on initialization and swaps the image's sprite with each
 * value that arrives.
 */
namespace Talmet.Quorin.Components.UI;

/// <summary>Shows one of two sprites. One that isn't given is what the image shows at first.</summary>
[RequiresComponent(typeof(Image))]
public sealed class ToggleSprite : TalmetBehaviour, IObserver<bool>
{
    public Sprite? EnabledSprite;

    public Sprite? DisabledSprite;

    private Image? image;

    [Stored]
    public BoolReactiveProperty Enabled { get; private set; } = new(true);

    void IObserver<bool>.OnNext(bool value) => image?.Sprite = value ? EnabledSprite : DisabledSprite;

    void IObserver<bool>.OnCompleted()
    {
    }

    void IObserver<bool>.OnError(Exception error)
    {
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        image = GetComponent<Image>()!;
        // Both defaults must be taken before the subscription below, which sends the current value
        // at once and may already replace the image's sprite.
        EnabledSprite ??= image.Sprite;
        DisabledSprite ??= image.Sprite;
        LifetimeDisposables.Add(Enabled.Subscribe(this));
    }
}
