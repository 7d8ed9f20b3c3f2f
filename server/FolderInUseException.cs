namespace Solvane.Server;

/// <summary>Another server works in the folder.</summary>
public sealed class FolderInUseException(string folder, Exception cause) : IOException($"Another server works in {folder}.", cause);
