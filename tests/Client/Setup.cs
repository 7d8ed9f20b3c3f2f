using System.Runtime.CompilerServices;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Client.Tests;

internal static class Setup
{
    /// <summary>Keeps the tests' files and preferences away from those of the person who runs them.</summary>
    [ModuleInitializer]
    internal static void UseTemporaryFolder() => Application.PersistentFolder = Directory.CreateTempSubdirectory("client-tests").FullName;

    [ModuleInitializer]
    internal static void DeliverRepliesOnMainThread() => Solvane.Rpc.MainThread.Scheduler = MainThread.Scheduler;
}
