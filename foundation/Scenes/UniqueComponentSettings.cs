namespace Talmet.Quorin.Scene;

/// <summary>What happens to a component that a scene brings although there may be only one.</summary>
public enum DuplicatedUniqueComponentDisableType
{
    DisableComponent,
    DisableSceneObject,
    RemoveSceneObject,
}

/// <summary>How the navigation keeps one component of a class for the whole game.</summary>
public class UniqueComponentSettings
{
    /// <summary>The component rests while scenes load.</summary>
    public bool RequireSuspend { get; set; }

    public DuplicatedUniqueComponentDisableType DisableType { get; set; }
}
