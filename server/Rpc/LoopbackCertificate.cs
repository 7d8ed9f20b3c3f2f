using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Solvane.Server.Rpc;

/// <summary>A certificate for this machine alone.</summary>
internal static class LoopbackCertificate
{
    private static readonly TimeSpan renewal = TimeSpan.FromDays(30);

    /// <summary>Takes the one of an earlier start, unless it can't be read or ends soon.</summary>
    public static X509Certificate2 LoadOrCreate(string path, TimeProvider time)
    {
        if (Load(path) is { } known && known.NotBefore <= time.GetLocalNow().DateTime && known.NotAfter - renewal > time.GetLocalNow().DateTime)
        {
            return known;
        }

        var certificate = Create(time);
        PrivateFile.Write(path, certificate.Export(X509ContentType.Pfx));
        return certificate;
    }

    public static X509Certificate2 Create(TimeProvider time)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName("localhost");
        names.AddIpAddress(IPAddress.Loopback);
        request.CertificateExtensions.Add(names.Build());
        using var certificate = request.CreateSelfSigned(time.GetUtcNow().AddDays(-1), time.GetUtcNow().AddYears(1));

        // Some platforms only serve keys that came out of a file.
        return Read(certificate.Export(X509ContentType.Pfx));
    }

    private static X509Certificate2? Load(string path)
    {
        try
        {
            return File.Exists(path) ? Read(File.ReadAllBytes(path)) : null;
        }
        catch (CryptographicException)
        {
            // Damaged: a new one does as well.
            return null;
        }
    }

    private static X509Certificate2 Read(byte[] pfx) => X509CertificateLoader.LoadPkcs12(pfx, password: null, X509KeyStorageFlags.Exportable);
}
