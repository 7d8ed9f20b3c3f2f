/*
 * Checks how the engine meets the system around it: which addresses go to a viewer, how network
 * interfaces are ranked, which save folder is accepted and how a game ends. Application holds its
 * viewer, folder and quit request in static members, so a test that changes one puts it back
 * afterwards. The tests about the end add listeners to Application.Quitting, then call Loop.Quit
 * or let a signal end Player.Run. They reset IsQuitRequested, as the request would otherwise still
 * stand for whatever runs next.
 */
using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Engine.Tests;

public partial class ApplicationTests
{
    /// <summary>
    /// The numbers of SIGINT and SIGTERM, which go unchanged to kill and to sigaction.
    /// </summary>
    private const int Interruption = 2;
    private const int Termination = 15;

    [Theory]
    [InlineData("https://example.com/news?id=3", true)]
    [InlineData("mailto:help@example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("", false)]
    public void Only_web_pages_and_mails_are_opened(string address, bool isOpened)
    {
        var opened = new List<Uri>();
        var viewer = Application.AddressViewer;
        Application.AddressViewer = uri =>
        {
            opened.Add(uri);
            return true;
        };
        try
        {
            Assert.Equal(isOpened, Application.OpenAddress(address));
        }
        finally
        {
            Application.AddressViewer = viewer;
        }

        // The answer must agree with what the viewer saw: the mail address gives true and one
        // recorded address, "/usr/bin/env" gives false and not one.
        Assert.Equal(isOpened, opened.Count == 1);
    }

    /// <summary>
    /// Loopback alone counts as a local area, yet beside Wwanpp it gives way to the carrier.
    /// Ethernet wins over Wwanpp although it comes later in the list, so the order of the
    /// interfaces doesn't decide.
    /// </summary>
    [Theory]
    [InlineData(NetworkReachability.None)]
    [InlineData(NetworkReachability.LocalArea, NetworkInterfaceType.Loopback)]
    [InlineData(NetworkReachability.Carrier, NetworkInterfaceType.Loopback, NetworkInterfaceType.Wwanpp)]
    [InlineData(NetworkReachability.LocalArea, NetworkInterfaceType.Wwanpp, NetworkInterfaceType.Ethernet)]
    public void A_local_network_comes_before_the_carrier(NetworkReachability expected, params NetworkInterfaceType[] running) =>
        Assert.Equal(expected, Device.Judge(running));

    [Fact]
    public void The_end_is_told_once_and_saves_the_preferences_though_a_listener_fails()
    {
        var old = Application.PersistentFolder;
        Application.PersistentFolder = Directory.CreateTempSubdirectory("end").FullName;
        var told = 0;
        // The failing listener is added first, so the count below rises only if Quit goes on to
        // the next listener after an exception.
        Application.Quitting += () => throw new InvalidOperationException("not now");
        Application.Quitting += () => told++;
        Preferences.SetInt("count", 3);

        Loop.Quit();
        // A second call must tell nobody again; otherwise the count would be 2.
        Loop.Quit();

        Assert.Equal(1, told);
        Assert.True(File.Exists(Path.Combine(Application.PersistentFolder, "preferences.json")));
        Application.IsQuitRequested = false;
        Application.PersistentFolder = old;
    }

    [Fact]
    public void What_is_under_way_at_the_end_arrives_before_the_services_end()
    {
        var (hasArrived, wasInTime) = (false, false);
        InFlight.Run(() =>
        {
            // The pause makes the work outlast the start of Quit. If Quit didn't wait for it, the
            // listener below would copy false.
            Thread.Sleep(100);
            return hasArrived = true;
        });
        Application.Quitting += () => wasInTime = hasArrived;

        Loop.Quit();

        Application.IsQuitRequested = false;
        Assert.True(wasInTime);
    }

    [Fact]
    public void A_folder_in_which_nobody_can_save_is_refused_before_the_game_begins()
    {
        const string System = "/proc";
        if (Directory.Exists(System))
        {
            var old = Application.PersistentFolder;
            // The setter has to throw before it takes the folder over, which the next line checks.
            // Where there is no "/proc", the test passes without a check.
            Assert.ThrowsAny<IOException>(static () => Application.PersistentFolder = System);
            Assert.Equal(old, Application.PersistentFolder);
        }
    }

    [Fact]
    public void What_was_copied_back_from_a_disc_can_be_written_again()
    {
        var save = Directory.CreateTempSubdirectory("disc").CreateSubdirectory("Server");
        File.WriteAllText(Path.Combine(save.FullName, "state"), "");
        FileSystemInfo[] copied = [new FileInfo(Path.Combine(save.FullName, "state")), save, save.Parent!];
        Array.ForEach(copied, static entry => entry.Attributes |= FileAttributes.ReadOnly);

        Application.MakeWritable(save.Parent!.FullName);

        // These objects cache their attributes, so without a refresh they would still report the
        // read-only flag set above.
        Array.ForEach(copied, static entry => entry.Refresh());
        Assert.DoesNotContain(copied, static entry => entry.Attributes.HasFlag(FileAttributes.ReadOnly));
        // Windows refuses to delete read-only files, so there this clean-up also depends on
        // MakeWritable.
        save.Parent.Delete(recursive: true);
    }

    [Theory]
    [InlineData(Interruption)]
    [InlineData(Termination)]
    public void A_game_that_is_asked_to_end_quits_orderly(int signal)
    {
        if (OperatingSystem.IsWindows())
        {
            // There nobody can interrupt one program of a console alone, and these tests share theirs.
            return;
        }

        HearInterruptions();
        using var surface = Surface.OpenOffscreen();
        var told = false;
        Application.Quitting += () => told = true;
        // Posted rather than called, so that the signal is sent from the main thread's own queue
        // and not before Run is entered.
        MainThread.Post(() => Process.Start("kill", [$"-{signal}", $"{Environment.ProcessId}"]).WaitForExit());

        Player.Run(surface);

        Assert.True(told);
        Application.IsQuitRequested = false;
    }

    /// <summary>A shell's background jobs ignore them, and so does whatever they start.</summary>
    private static unsafe void HearInterruptions()
    {
        // Room for the C struct sigaction, which starts with the handler: 32 native integers are
        // 256 bytes on a 64-bit system.
        var handler = stackalloc nint[32];
        SetHandler(Interruption, null, handler);
        // 1 is SIG_IGN and 0 is SIG_DFL. Only an ignored signal is changed, and the rest of the
        // struct goes back as it was read.
        if (*handler == 1)
        {
            *handler = 0;
            SetHandler(Interruption, handler, null);
        }
    }

    /// <summary>
    /// With null as the handler the call only reads the present setting; with null as the former
    /// one it only writes.
    /// </summary>
    [LibraryImport("libc", EntryPoint = "sigaction")]
    private static unsafe partial int SetHandler(int signal, nint* handler, nint* former);
}
