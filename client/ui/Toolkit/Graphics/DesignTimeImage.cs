namespace Solvane.Quorin.Features.UI.Design;

/// <summary>Marks images that help while a screen is designed.</summary>
public class DesignTimeImage : ScriptComponent;
