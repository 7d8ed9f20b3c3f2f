/*
 * Fills and clears the caches, or saves a player, in a loop that ends only with the process or an
 * error. The arguments give the kind of work and then the folder for kept data.
 */
using System.Globalization;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Enums;

namespace Client.Tests;

/// <summary>Works without end on what a device keeps, for tests that kill it.</summary>
internal static class Program
{
    public const string ClearCaches = "clear";
    public const string ChangePlayer = "change";

    public static void Main(string[] arguments)
    {
        Application.PersistentFolder = arguments[1];
        for (var round = 1; ; round++)
        {
            if (arguments[0] == ClearCaches)
            {
                FillCaches();
                UserClearCache.ClearCache(ClearCacheType.All);
            }
            else
            {
                // Gives 43 in odd rounds and 42 in even ones, so each save changes what the last
                // one left.
                UserAuthenticationInfo.SaveNew("token", "secret", 42 + (uint)(round % 2));
            }

            // Printed after the work, so a number that was read stands for a finished round.
            Console.WriteLine(round.ToString(CultureInfo.InvariantCulture));
        }
    }

    private static void FillCaches()
    {
        Preferences.SetInt("Volume", 3);
        Preferences.Flush();
        File.WriteAllText(InitialDataLoader.CachePath, "master data");
        ManifestVersionStore.Instance.TryUpdateVersion("bundle", "hash");
        ManifestVersionStore.Instance.Save();
        var bundle = Directory.CreateDirectory(Path.Combine(Application.TemporaryFolder, "Bundles", "bundle", "1"));
        File.WriteAllText(Path.Combine(bundle.FullName, "picture.svg"), "<svg/>");
    }
}
