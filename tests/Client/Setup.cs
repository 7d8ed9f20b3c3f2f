using System.Runtime.CompilerServices;
using Solvane.Share;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Client.Tests;

internal static class Setup
{
    /// <summary>Keeps the tests' files and preferences away from those of the person who runs them.</summary>
    [ModuleInitializer]
    internal static void UseTemporaryFolder() => Application.PersistentFolder = Directory.CreateTempSubdirectory("client-tests").FullName;

    [ModuleInitializer]
    internal static void DeliverRepliesOnMainThread() => Solvane.Rpc.MainThread.Scheduler = MainThread.UnscaledScheduler;

    [ModuleInitializer]
    internal static void SetKeys() => (AuthenticationInfoKey.Key, AuthenticationInfoKey.Iv) = (new byte[32], new byte[16]);
}
