using System.Diagnostics.CodeAnalysis;
using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>
/// A file that is replaced whole: the new text is complete on the disk before it takes the old one's place,
/// and the old one stays beside it.
/// </summary>
internal sealed class StateFile(string path, TimeProvider time, ILogger logger)
{
    private string Previous => path + ".previous";

    private string Next => path + ".next";

    /// <summary>Reads the file, or the copy beside it. What can't be read is set aside under a name of its own, never deleted.</summary>
    public bool TryRead<T>(Func<byte[], T> read, [MaybeNullWhen(false)] out T content)
    {
        foreach (var candidate in new[] { path, Previous }.Where(File.Exists))
        {
            try
            {
                content = read(File.ReadAllBytes(candidate));
                return true;
            }
            catch (Exception error) when (error is not IOException and not UnauthorizedAccessException)
            {
                var aside = $"{path}.damaged-{time.GetUtcNow():yyyyMMdd-HHmmss-fff}";
                File.Move(candidate, aside);
                logger.LogError("{File} can't be read and now stands aside as {Aside}: {Reason}", candidate, aside, error.Message);
            }
        }

        content = default;
        return false;
    }

    public void Write(ReadOnlySpan<byte> content)
    {
        PrivateFile.Write(Next, content);
        if (File.Exists(path))
        {
            File.Replace(Next, path, Previous);
        }
        else
        {
            File.Move(Next, path);
        }
    }
}
