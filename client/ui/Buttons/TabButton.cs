namespace Solvane.Quorin.Features.UI.Buttons;

public enum TabStatus
{
    Selected,
    Enable,
    Desable,
}

/// <summary>A tab with a picture for each of its states, or several that the game chooses from.</summary>
public class TabButton : ScriptComponent
{
    [Stored]
    public Sprite[] SelectedSprite { get; set; } = [];

    [Stored]
    public Sprite[] EnableSprite { get; set; } = [];

    [Stored]
    public Sprite[] DesableSprite { get; set; } = [];

    /// <summary>There from <see cref="Initialize"/> on.</summary>
    public ReactiveProperty<TabStatus> TabStatus { get; set; } = null!;

    /// <summary>Which picture of the state to show. There from <see cref="Initialize"/> on.</summary>
    public ReactiveProperty<int> SpriteIndex { get; set; } = null!;

    public Button Button => GetComponent<Button>()!;

    public Image Image => GetComponent<Image>()!;

    public void Initialize(TabStatus status)
    {
        TabStatus = new(status);
        SpriteIndex = new(0);
        TabStatus.Subscribe(_ => SetSprite()).AddTo(this);
        SpriteIndex.Subscribe(_ => SetSprite()).AddTo(this);
    }

    protected virtual void SetSprite()
    {
        var sprites = TabStatus.Value switch
        {
            Buttons.TabStatus.Selected => SelectedSprite,
            Buttons.TabStatus.Enable => EnableSprite,
            Buttons.TabStatus.Desable => DesableSprite,
            _ => null,
        };
        if (sprites is not null)
        {
            Image.Sprite = sprites[SpriteIndex.Value];
            Button.Interactable = TabStatus.Value != Buttons.TabStatus.Desable;
        }
    }
}
