using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A crafter tells of himself and of what he makes.</summary>
public sealed class CrafterChangeDetailPresenter : ScriptComponent
{
    [Stored]
    public ImageElement NaviImage { get; set; } = null!;

    [Stored]
    public TextElement CrafterNameAndLevel { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public TextElement ExampleName { get; set; } = null!;

    [Stored]
    public UIElement RequireItem { get; set; } = null!;

    public void Introduce(Crafter crafter, bool costsBook)
    {
        var dot = Term.Shared.CenteredDot.GetTerm();
        CrafterNameAndLevel.Text = Term.Accessory.CrafterNameLv.GetTermFormat(crafter.Name, crafter.CrafterLevel);
        (Message.Text, Desc.Text) = (crafter.NaviMessage, crafter.Desc);
        ExampleName.Text = $"{dot}{crafter.ExampleAccessory1}\n{dot}{crafter.ExampleAccessory2}\n{dot}{crafter.ExampleAccessory3}  {Term.Shared.Other.GetTerm()}";
        RequireItem.Show(costsBook);
    }
}

/// <summary>The crafter whom the player leaves beside the one whom they take, and what that costs.</summary>
public sealed class CrafterChangeConfirmPresenter : ScriptComponent
{
    [Stored]
    public CrafterHouse Before { get; set; } = null!;

    [Stored]
    public CrafterHouse After { get; set; } = null!;

    [Stored]
    public TextElement BeforeName { get; set; } = null!;

    [Stored]
    public TextElement AfterName { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public TextElement ItemNum { get; set; } = null!;

    [Stored]
    public TextElement WarnLevel { get; set; } = null!;

    public void Compare(Crafter current, Crafter target)
    {
        var book = Term.Accessory.CrafterChangeItem.GetTerm();
        Before.ShowCrafter(current.CraftCategory, current.CrafterLevel);
        After.ShowCrafter(target.CraftCategory, target.CrafterLevel);
        (BeforeName.Text, AfterName.Text) = (current.Name, target.Name);
        Desc.Text = current.ChangeCostsBook
            ? Term.Accessory.CrafterChangeconfirmDesc.GetTermFormat(Stress(book), Stress(current.Name), Stress(target.Name))
            : Term.Accessory.CrafterChangeConfirmFirstDesc.GetTermFormat(Stress(current.Name), Stress(target.Name));
        ItemNum.Text = current.ItemHasNum < 1
            ? Term.Accessory.CrafterChangeHasnum.GetTermFormat(book, current.ItemHasNum)
            : $"{book}{Term.Shared.HasNum.GetTerm()} {current.ItemHasNum} {Term.Shared.RightArrow.GetTerm()} {Stress($"{current.ItemHasNum - 1}")}";
        WarnLevel.Text = Stress(Term.Accessory.CrafterChangeconfirmWarning.GetTerm());
        ItemNum.Show(current.ChangeCostsBook);
        WarnLevel.Show(current.ChangeCostsBook);
    }

    private static string Stress(string text) => text.ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight);
}
