namespace Talmet.Quorin.Components.Imprex;

/// <summary>Where a stamped child goes among the target's own ones.</summary>
public enum CreatePositionType
{
    BeforeExist = 0,
    AfterExist = 1,
}

/// <summary>How an applier treats the children of a target.</summary>
public sealed class TemplateSettings
{
    public static readonly TemplateSettings Default = new();

    /// <summary>Whether a child that the target lacks is created.</summary>
    [Stored]
    public bool CanCreateSceneObject { get; set; } = true;

    [Stored]
    public CreatePositionType CreatePositionType { get; set; } = CreatePositionType.AfterExist;
}

/// <summary>Gives settings to a source object and all below it.</summary>
public sealed class TemplateSettingsProvider : ScriptComponent
{
    [Stored]
    public TemplateSettings Settings { get; set; } = TemplateSettings.Default;
}
