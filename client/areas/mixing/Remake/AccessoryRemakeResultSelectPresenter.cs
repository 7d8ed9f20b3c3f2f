namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>One of the two sets of extra skills that the player chooses between.</summary>
public sealed class AccessoryRemakeResultSelectPresenter : ScriptComponent
{
    [Stored]
    public AccessorySkillPanel Skills { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public UIElement Frame { get; set; } = null!;

    public bool IsSelected
    {
        get;
        set => Frame.ShowInPlace(field = value);
    }
}
