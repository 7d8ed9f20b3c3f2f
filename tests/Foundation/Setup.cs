using System.Runtime.CompilerServices;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Foundation.Tests;

internal static class Setup
{
    /// <summary>Keeps the tests' preferences away from those of the person who runs them.</summary>
    [ModuleInitializer]
    internal static void UseTemporaryFolder() => Application.PersistentFolder = Directory.CreateTempSubdirectory("foundation-tests").FullName;
}
