namespace Talmet.Quorin.Scene;

/// <summary>A scene has got nothing to show, so that the player stays where they are.</summary>
public sealed class SceneUnavailableException(string sceneName) : Exception($"'{sceneName}' isn't shown, because its preparation ended without a value.");
