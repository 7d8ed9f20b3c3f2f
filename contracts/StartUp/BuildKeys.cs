namespace Solvane.Share;

/// <summary>The AES key of stored credentials and receipts. The program's settings give it at start-up.</summary>
public static class AuthenticationInfoKey
{
    private static byte[]? key;
    private static byte[]? iv;

    /// <summary>32 bytes.</summary>
    public static byte[] Key
    {
        get => key ?? throw NotSet(nameof(Key));
        set => key = Checked(value, 32, nameof(Key));
    }

    /// <summary>16 bytes.</summary>
    public static byte[] Iv
    {
        get => iv ?? throw NotSet(nameof(Iv));
        set => iv = Checked(value, 16, nameof(Iv));
    }

    private static byte[] Checked(byte[] value, int length, string name) =>
        value.Length == length ? value : throw new ArgumentException($"{name} has {value.Length} bytes instead of {length}.");

    private static InvalidOperationException NotSet(string name) => new($"The settings give no {nameof(AuthenticationInfoKey)}.{name}.");
}

/// <summary>The store's public key for purchase signatures. The program's settings give it at start-up.</summary>
public static class PlatformApiKey
{
    public static string GoogleApiKey { get; set; } = "";
}
