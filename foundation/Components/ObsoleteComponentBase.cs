namespace Talmet.Quorin.Components;

/// <summary>Marks components that are kept only for the content that still has them.</summary>
public abstract class ObsoleteComponentBase : ScriptComponent;
