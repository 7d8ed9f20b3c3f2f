/*
 * Holds one encrypted receipt file in the persistent folder, so that a purchase cut off before the
 * server's answer can be sent again. PlatformStore.ValidateReceiptAsync saves before it asks the
 * server and deletes after any reply but an error. There is a single path, so a new receipt takes
 * the place of the last.
 */
using Solvane.Share;
using Talmet.Security;

namespace Solvane.Quorin.Core;

using MessagePack;

/// <summary>Keeps the one receipt that the server has yet to answer, beyond the end of the program.</summary>
public static class ReceiptStore
{
    public const string ReceiptStoreFileName = "stored.rpt";

    private static readonly Logger logger = new(nameof(ReceiptStore));

    public static string ReceiptStoreDirectoryPath => Path.Combine(Application.PersistentFolder, "StoreReceipt");

    public static string ReceiptStoreFilePath => Path.Combine(ReceiptStoreDirectoryPath, ReceiptStoreFileName);

    public static bool ExistsReceipt() => File.Exists(ReceiptStoreFilePath);

    public static void SaveReceipt(PlatformStoreReceipt receipt, SolvanePurchaseOption option)
    {
        Directory.CreateDirectory(ReceiptStoreDirectoryPath);
        // The option is packed by itself because UserOption is left out when a receipt is
        // serialized. LoadReceipt puts the two together again.
        AtomicFile.Write(ReceiptStoreFilePath, Cryptography.EncodeBytes(AuthenticationInfoKey.Key, AuthenticationInfoKey.Iv, Pack(new StoreReceipt(Pack(receipt), Pack(option)))));
    }

    /// <summary>None if there is none. A damaged file is set aside.</summary>
    public static PlatformStoreReceipt? LoadReceipt()
    {
        if (!ExistsReceipt())
        {
            return null;
        }

        // Only failed decryption or unpacking counts as damage. A read error goes to the caller
        // and leaves the file in place.
        try
        {
            var stored = Unpack<StoreReceipt>(Cryptography.DecodeBytes(AuthenticationInfoKey.Key, AuthenticationInfoKey.Iv, File.ReadAllBytes(ReceiptStoreFilePath)));
            return Unpack<PlatformStoreReceipt>(stored.Receipt) with { UserOption = Unpack<SolvanePurchaseOption>(stored.Option) };
        }
        catch (Exception error) when (error is System.Security.Cryptography.CryptographicException or MessagePackSerializationException)
        {
            logger.Warning($"The stored receipt is damaged and was set aside: {error.GetType().Name}");
            // Once moved, the file no longer counts as a stored receipt, so the next load returns
            // null at once.
            File.Move(ReceiptStoreFilePath, ReceiptStoreFilePath + ".damaged", overwrite: true);
            return null;
        }
    }

    public static void DeleteStoredReceipt()
    {
        // File.Delete ignores a missing file but throws for a missing folder, which is the state
        // before the first save.
        if (ExistsReceipt())
        {
            File.Delete(ReceiptStoreFilePath);
        }
    }

    private static byte[] Pack<T>(T record) => MessagePackSerializer.Serialize(record, MessagePackSerializerOptions.Standard);

    /// <summary>
    /// A packed nil becomes this exception, so that LoadReceipt treats it as damage.
    /// </summary>
    private static T Unpack<T>(byte[] bytes) =>
        MessagePackSerializer.Deserialize<T>(bytes, MessagePackSerializerOptions.Standard) ?? throw new MessagePackSerializationException($"The {typeof(T).Name} is empty.");
}
