namespace Engine;

/// <summary>Shows the chosen one of several options, and all of them in a list when it is pressed.</summary>
public class Dropdown : Selectable, IPointerClickHandler, ISubmitHandler, ICancelHandler
{
    private DropdownList? list;

    /// <summary>The list as it opens, with one toggle that stands for all options. It stays hidden itself.</summary>
    [Stored]
    public RectTransform? Template { get; set; }

    [Stored]
    public Text? CaptionText { get; set; }

    [Stored]
    public Image? CaptionImage { get; set; }

    /// <summary>The label inside the template's toggle.</summary>
    [Stored]
    public Text? ItemText { get; set; }

    [Stored]
    public Image? ItemImage { get; set; }

    /// <summary>Call <see cref="RefreshShownValue"/> after changing the list itself.</summary>
    [Stored]
    public List<DropdownOption> Options
    {
        get;
        set
        {
            field = value;
            RefreshShownValue();
        }
    } = [];

    /// <summary>The number of the chosen option; -1 is none.</summary>
    [Stored]
    public int Value
    {
        get;
        set
        {
            value = Math.Clamp(value, -1, Options.Count - 1);
            if (field != value)
            {
                field = value;
                RefreshShownValue();
                OnValueChanged.Invoke(value);
            }
        }
    }

    public EventList<int> OnValueChanged { get => field ??= new(); set; }

    public bool IsOpen => list is not null;

    public void RefreshShownValue()
    {
        var chosen = Value >= 0 && Value < Options.Count ? Options[Value] : null;
        if (CaptionText.Alive() is { } caption)
        {
            caption.text = chosen?.Text ?? "";
        }

        if (CaptionImage.Alive() is { } picture)
        {
            picture.Sprite = chosen?.Image;
            picture.enabled = picture.Sprite is not null;
        }
    }

    /// <summary>Opens the list.</summary>
    public void Show()
    {
        if (IsActiveAndEnabled && IsInteractable() && !IsOpen && Template.Alive() is not null && Options.Count > 0)
        {
            list = new(this);
        }
    }

    public void Hide()
    {
        list?.Close();
        list = null;
    }

    public virtual void OnPointerClick(PointerEventData data)
    {
        if (data.Button == PointerButton.Left)
        {
            Show();
        }
    }

    public virtual void OnSubmit(BaseEventData data) => Show();

    public virtual void OnCancel(BaseEventData data) => Hide();

    protected override void OnStart()
    {
        Template.Alive()?.SceneObject.SetActive(false);
        RefreshShownValue();
    }

    protected override void OnDisabled()
    {
        Hide();
        base.OnDisabled();
    }
}
