using System.Diagnostics;
using Solvane.Quorin.Core;

namespace Client.Tests.Launch;

/// <summary>A process may end at any moment; whose device it is must still be known.</summary>
public sealed class KilledGameTests : IDisposable
{
    private const int Kills = 12;
    private const string Preference = "Solvane.UserAuthenticationInfo2";

    private readonly string formerFolder = Application.PersistentFolder;
    private readonly string folder = Directory.CreateTempSubdirectory("killed").FullName;

    public void Dispose()
    {
        Application.PersistentFolder = formerFolder;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Clearing_caches_never_loses_the_account()
    {
        Application.PersistentFolder = folder;
        UserAuthenticationInfo.SaveNew("token", "secret", 42);
        new UsePolicy().Approve();
        LeaveOnlyThePreferences();
        for (var kill = 0; kill < Kills; kill++)
        {
            await KillDuring(Program.ClearCaches, kill);

            Assert.Equal(42u, UserAuthenticationInfo.Load()?.Uid);
            Assert.True(new UsePolicy().IsApproved);
        }
    }

    [Fact]
    public async Task A_device_that_changes_hands_belongs_to_one_player_or_the_other()
    {
        for (var kill = 0; kill < Kills; kill++)
        {
            await KillDuring(Program.ChangePlayer, kill);

            var uid = UserAuthenticationInfo.Load()?.Uid;
            Assert.InRange(uid ?? 0, 42u, 43u);
            LeaveOnlyThePreferences();
            Assert.Equal(uid, UserAuthenticationInfo.Load()?.Uid);
        }
    }

    private void LeaveOnlyThePreferences()
    {
        Directory.Delete(Path.Combine(folder, "SolvaneAuth"), recursive: true);
        Directory.Delete(Path.Combine(folder, "AuthBkup"), recursive: true);
        Assert.NotEqual("", Preferences.GetText(Preference));
    }

    /// <summary>Ends the process somewhat later each time, and reads anew what it has left.</summary>
    private async Task KillDuring(string work, int kill)
    {
        Application.PersistentFolder = formerFolder;
        Preferences.Has("anything");
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, work, folder]) { RedirectStandardOutput = true })!;
        await game.StandardOutput.ReadLineAsync();
        await Task.Delay(TimeSpan.FromMilliseconds(0.7 * kill));
        game.Kill();
        await game.WaitForExitAsync();
        Application.PersistentFolder = folder;
    }
}
