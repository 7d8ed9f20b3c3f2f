using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>
/// The certificate by which games know this server. To one with another certificate their players are strangers, so it is kept twice: in a
/// file of its own, and beside the players.
/// </summary>
internal sealed class KeptCertificate(GameServerOptions options, Database database, ILogger<KeptCertificate> logger)
{
    private readonly string path = Path.Combine(options.StateFolder, "certificate.pfx");

    /// <summary>The one of an earlier start, if either can be read.</summary>
    public X509Certificate2 Load()
    {
        var copy = database.Read(nameof(KeptCertificate)).Select(static row => JsonSerializer.Deserialize<byte[]>(row.Json)).SingleOrDefault();
        if (File.Exists(path))
        {
            PrivateFile.Protect(path);
            var own = File.ReadAllBytes(path);
            if (LoopbackCertificate.TryRead(own) is { } known)
            {
                Keep(own, copy);
                return known;
            }
        }

        if (copy is not null && LoopbackCertificate.TryRead(copy) is { } saved)
        {
            PrivateFile.Write(path, copy);
            return saved;
        }

        if (options.PublicAddress is not null && database.Read(nameof(Account)).Count > 0)
        {
            logger.LogWarning("{File} is lost. All players need the new settings.json, and begin anew with it, because their games don't know this server any more.", path);
        }

        var certificate = LoopbackCertificate.Create();
        var content = certificate.Export(X509ContentType.Pfx);
        PrivateFile.Write(path, content);
        Keep(content, copy);
        return certificate;
    }

    private void Keep(byte[] content, byte[]? copy)
    {
        if (!content.AsSpan().SequenceEqual(copy))
        {
            database.Write([(nameof(KeptCertificate), 0, JsonSerializer.SerializeToUtf8Bytes(content))]);
        }
    }
}
