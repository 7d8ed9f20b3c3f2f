using System.Globalization;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Lets tests read and write numbers the same on every machine, as the game does.</summary>
internal static class TestCulture
{
    [ModuleInitializer]
    internal static void Use() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
