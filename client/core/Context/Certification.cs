using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Solvane.Quorin.Core;

/// <summary>The certificates that the servers' own must stem from, as PEM text. Empty: those that the system trusts.</summary>
public static class Certification
{
    private static readonly Logger logger = new("Certification");

    public static string Value { get; set; } = "";

    /// <summary>The same for TLS options; none leaves the choice to the system.</summary>
    public static X509ChainPolicy? Policy
    {
        get
        {
            if (Value.Length == 0)
            {
                return null;
            }

            var policy = new X509ChainPolicy { TrustMode = X509ChainTrustMode.CustomRootTrust, RevocationMode = X509RevocationMode.NoCheck };
            policy.CustomTrustStore.ImportFromPem(Value);
            return policy;
        }
    }

    /// <summary>Takes those of the settings, which hold the text itself or the name of a built-in one.</summary>
    public static void UseSettings()
    {
        var setting = AppConfig.CACertification;
        if (setting.Length == 0 || PemEncoding.TryFind(setting, out _))
        {
            Value = setting;
            return;
        }

        logger.DebugFormat("CertificationName:{0}", setting);
        Value = Resources.Load<string>(setting) ?? throw new FileNotFoundException($"The setting CACertification names no built-in text: '{setting}'.");
    }
}
