using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Engine.Platform;

/// <summary>The copy of the game that is open already. A second start brings its window to the front and ends.</summary>
public static class OpenCopy
{
    /// <summary>Each folder of saves has its own copy.</summary>
    private static string PipeName => $"{Application.Name}-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Application.PersistentFolder)).AsSpan(0, 8))}";

    /// <summary>False if there is none.</summary>
    public static bool BringToFront()
    {
        if (OperatingSystem.IsWindows())
        {
            WindowsDesktop.LetOthersToFront();
        }

        try
        {
            using var pipe = new NamedPipeClientStream(".", PipeName, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(TimeSpan.Zero);
            return true;
        }
        catch
        {
            // Most often nobody listens. But the pipe may also be another user's, or its path too long for this system.
            return false;
        }
    }

    /// <summary>Lets later starts find this copy.</summary>
    public static async Task ListenAsync()
    {
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(PipeName, PipeDirection.In, maxNumberOfServerInstances: 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                await pipe.WaitForConnectionAsync().ConfigureAwait(false);
                MainThread.Post(static () => Surface.Current?.BringToFront());
            }
        }
        catch (Exception fault)
        {
            Log.Warning($"Later starts won't find this copy: {fault.Message}");
        }
    }
}
