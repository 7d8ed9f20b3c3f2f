namespace Solvane.Quorin.Core.Enums;

/// <summary>What a navigation does with a scene.</summary>
[Flags]
public enum SceneNavigationType
{
    None = 0,
    Visible = 1,
    Added = 2,
    Removed = 4,
}

/// <summary>Where the wish to go back comes from.</summary>
public enum GlobalBackType
{
    TitleBar,
    HardwareBackButton,
}
