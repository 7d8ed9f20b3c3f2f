namespace Talmet.Quorin.Components.UI;

/// <summary>A dark veil over some content while that can't be used; the button on the same object can follow.</summary>
[RequiresComponent(typeof(Image))]
public sealed class InteractivityOverlay : TalmetBehaviour
{
    public static readonly Color EnabledColor = Color.Clear;

    public static readonly Color DisabledColor = new(0, 0, 0, 0.5f);

    /// <summary>Whether the button follows.</summary>
    public bool IsSyncInteractable;

    public BoolReactiveProperty Interactable { get; set; } = new(true);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        if (GetComponent<Image>() is { } image)
        {
            var button = GetComponent<Button>();
            LifetimeDisposables.Add(Interactable.Subscribe(isInteractable =>
            {
                image.Color = isInteractable ? EnabledColor : DisabledColor;
                if (IsSyncInteractable)
                {
                    button?.Interactable = isInteractable;
                }
            }));
        }
    }
}
