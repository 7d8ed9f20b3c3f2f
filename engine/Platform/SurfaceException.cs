namespace Engine;

/// <summary>The machine can't show the game. The message tells the player why.</summary>
public sealed class SurfaceException(string message) : Exception(message);
