using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Solvane.Server.Rpc;

/// <summary>
/// The certificate that a server makes for itself. Only clients who were given it trust it, under the one name that it has wherever
/// the server is. It holds whatever the machine's clock says.
/// </summary>
internal static class LoopbackCertificate
{
    public static X509Certificate2 Create()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName("localhost");
        names.AddIpAddress(IPAddress.Loopback);
        request.CertificateExtensions.Add(names.Build());
        using var certificate = request.CreateSelfSigned(new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero), new(2200, 1, 1, 0, 0, 0, TimeSpan.Zero));

        // Some platforms only serve keys that came out of a file.
        return Read(certificate.Export(X509ContentType.Pfx));
    }

    /// <summary>None if the content is damaged.</summary>
    public static X509Certificate2? TryRead(byte[] pfx)
    {
        try
        {
            return Read(pfx);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private static X509Certificate2 Read(byte[] pfx) => X509CertificateLoader.LoadPkcs12(pfx, password: null, X509KeyStorageFlags.Exportable);
}
