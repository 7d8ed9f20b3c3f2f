namespace Solvane.Quorin.Core;

/// <summary>The certificates that the servers' own must stem from, as PEM text. Empty: those that the system trusts.</summary>
public static class Certification
{
    private static readonly Logger logger = new("Certification");

    static Certification()
    {
        var name = AppConfig.CACertification;
        logger.DebugFormat("CertificationName:{0}", name);
        Value = name.Length == 0
            ? ""
            : Resources.Load<string>(name) ?? throw new FileNotFoundException($"The setting CACertification names no built-in text: '{name}'.");
    }

    public static string Value { get; set; }
}
