using System.Runtime.InteropServices;
using System.Text.Json;
using Solvane.Quorin.Core;
using Talmet.Quorin.Scene;

/// <summary>The whole program, from its first picture to its end.</summary>
public static class Game
{
    private const string Title = "提燈旅記";

    /// <summary>For whoever starts the program out of its archive, or has moved it away from its folder.</summary>
    private const string Incomplete = "遊戲檔案不完整。\n請先把下載的壓縮檔全部解壓縮，再從解壓縮後的資料夾開啟遊戲。";

    public static Surface OpenWindow() => Surface.OpenWindow(Title, icon: "Title/Icon");

    /// <summary>Finds out where the game saves and on which server it plays. If that fails, the player is told.</summary>
    /// <param name="settingsFile">Names another server than the game's own.</param>
    public static bool TryPrepare(string? settingsFile)
    {
        var obstacle = "找不到可以存檔的地方，遊戲無法開始。";
        try
        {
            // Whoever asks for it later couldn't tell the player yet.
            _ = Application.PersistentFolder;
            if (settingsFile is not null)
            {
                obstacle = "讀不到伺服器的設定檔，遊戲無法開始。";
                ServerAddresses.Join(settingsFile);
            }

            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            GiveUp(obstacle, fault);
            return false;
        }
    }

    /// <summary>Plays in real time until the player quits, and answers the program's exit code.</summary>
    public static int Run(Func<Surface> open, bool teachesNewPlayers = true)
    {
        Log.Info($"{TimeProvider.System.GetLocalNow():yyyy-MM-dd}, {Application.Name} {AppConfig.ApplicationVersion}, {RuntimeInformation.OSDescription}");
        LocalServer.Offer(teachesNewPlayers);
        Exception? damage = null;
        TalmetSceneBase.ApplicationFailed = fault =>
        {
            damage = fault;
            Application.Quit();
        };
        try
        {
            // Another thread reads the first scene while the window opens.
            var start = SceneManager.LoadAsync("Initial");
            using var surface = open();
            Player.Play(() => start.IsOver && Rendering.PicturesInFlight == 0);
            damage ??= start.Error;
            if (damage is null)
            {
                Player.Run(surface);
            }

            return damage is null ? 0 : GiveUp(Directory.Exists(Resources.ContentRoot) ? "遊戲檔案已損壞，請重新安裝遊戲。" : Incomplete, damage);
        }
        catch (Exception fault) when (fault.GetBaseException() is DllNotFoundException missing)
        {
            return GiveUp(Incomplete, missing);
        }
        catch (SurfaceException fault)
        {
            // On Linux the processor can draw it all.
            var makeshift = OperatingSystem.IsLinux() ? "\n如果還是不行，請在打開遊戲前設定環境變數 LIBGL_ALWAYS_SOFTWARE=1。" : "";
            return GiveUp($"無法開啟遊戲畫面，請更新顯示卡的驅動程式。{makeshift}", fault);
        }
    }

    /// <summary>Tells the player, who may see no terminal.</summary>
    private static int GiveUp(string reason, Exception fault)
    {
        Log.Error(fault.Message);
        MessageBox.Show(Title, string.Join("\n\n", new[] { reason, fault.Message, Log.FilePath }.OfType<string>()));
        return 1;
    }
}
