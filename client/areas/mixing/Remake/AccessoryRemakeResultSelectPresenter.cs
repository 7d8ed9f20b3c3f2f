namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>One of the two results that the player chooses between.</summary>
public sealed class AccessoryRemakeResultSelectPresenter : ScriptComponent
{
    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public AccessorySkillPanel BaseSkills { get; set; } = null!;

    [Stored]
    public AccessorySkillPanel ExtraSkills { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public UIElement Frame { get; set; } = null!;

    public void ShowAccessory(Accessory accessory)
    {
        Picture.ShowAccessory(accessory);
        BaseSkills.ShowSkills(accessory.BaseSkills);
        ExtraSkills.ShowSkills(accessory.ExtraSkills);
    }

    public bool IsSelected
    {
        get;
        set => Frame.ShowInPlace(field = value);
    }
}
