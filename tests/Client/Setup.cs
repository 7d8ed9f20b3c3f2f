/*
 * Sets the scheduler for replies and the authentication keys in module initialisers, which run
 * before any other code of this assembly.
 */
using System.Runtime.CompilerServices;
using Solvane.Share;

namespace Client.Tests;

internal static class Setup
{
    [ModuleInitializer]
    internal static void DeliverRepliesOnMainThread() => Solvane.Rpc.MainThread.Scheduler = MainThread.EarlyScheduler;

    [ModuleInitializer]
    internal static void SetKeys() => (AuthenticationInfoKey.Key, AuthenticationInfoKey.Iv) = (new byte[32], new byte[16]);
}
