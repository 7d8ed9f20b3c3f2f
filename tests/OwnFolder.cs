using System.Runtime.CompilerServices;
using Engine;

namespace Tests;

/// <summary>Gives all files that a test program writes a folder of their own, away from the player's, which goes when the program ends.</summary>
internal static class OwnFolder
{
    [ModuleInitializer]
    internal static void Use()
    {
        var folder = Directory.CreateTempSubdirectory("tests").FullName;
        Environment.SetEnvironmentVariable(OperatingSystem.IsWindows() ? "TMP" : "TMPDIR", folder);
        Application.PersistentFolder = Path.Combine(folder, "Game");
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Delete(folder);
    }

    /// <summary>Deletes a folder in there, but for what something still writes.</summary>
    internal static void Delete(string folder)
    {
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (IOException)
        {
            // The rest goes when the program ends, or when the system clears its temporary files.
        }
    }
}
