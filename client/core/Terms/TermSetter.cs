namespace Solvane.Quorin.Features.Terms;

/// <summary>Shows a fixed text on its object: <c>&lt;TextElement with="TermSetter" TermSetter.Term="Title.Start"/&gt;</c>.</summary>
[RequiresComponent(typeof(Text))]
public class TermSetter : ScriptComponent
{
    [Stored]
    private TermIdentifier term = new();

    private Text? textObject;
    private TextElement? textElement;

    public TermCategory Category => term.Category;

    public int Identifier => term.Id;

    /// <summary>What it showed last.</summary>
    public string? TermText { get; private set; }

    public Text? TextObject => textObject.Alive() ?? (textObject = GetComponent<Text>());

    public TextElement? TextElement => textElement.Alive() ?? (textElement = GetComponent<TextElement>());

    /// <summary>Shows the term anew, if there is one.</summary>
    public void SetText()
    {
        if (Category != TermCategory.None && Identifier != TermCache.EmptyTermID)
        {
            ApplyText(TermCache.Instance.GetTerm(Category, Identifier));
        }
    }

    /// <summary>Shows another term of the category; one without a text leaves nothing on screen.</summary>
    public void SetText(int id)
    {
        term = term with { Id = id };
        ApplyText("");
        SetText();
    }

    /// <summary>Takes effect with the next text; without a category nothing is shown any more.</summary>
    public void SetCategory(TermCategory newCategory)
    {
        if (newCategory == Category)
        {
            return;
        }

        term = term with { Category = newCategory };
        if (newCategory == TermCategory.None)
        {
            SetText(TermCache.EmptyTermID);
        }
    }

    /// <summary>Shows the term with values in its places.</summary>
    public void Format(params object?[] args) => ApplyText(string.Format(TermCache.Instance.GetTerm(Category, Identifier) ?? "", args));

    public void ApplyText(string? text)
    {
        TermText = text;
        if (TextElement is { } element)
        {
            element.Text = text ?? "";
        }
        else if (TextObject is { } plain)
        {
            plain.text = text ?? "";
        }
    }

    protected override void OnAwake() => SetText();
}
