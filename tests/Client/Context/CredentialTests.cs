/*
 * Checks that a player's credentials survive damage to the places that hold them: a preference, a
 * file and a folder of copies. The constructor saves account 42 before each test, which fills
 * these places; a test then damages, blocks or removes some of them and asks Load whose
 * credentials are left. This state is static and on disk, so Dispose has to clear it for the next
 * test.
 */
using Solvane.Quorin.Core;

namespace Client.Tests.Context;

public sealed class CredentialTests : IDisposable
{
    private const string Preference = "Solvane.UserAuthenticationInfo2";
    private const string Legacy = "Solvane.UserAuthenticationInfo";

    private static readonly string file = Path.Combine(Application.PersistentFolder, "SolvaneAuth", "solvane_auth.bin");
    private static readonly string copies = Path.Combine(Application.PersistentFolder, "AuthBkup");

    public CredentialTests()
    {
        UserAuthenticationInfo.Clear();
        UserAuthenticationInfo.SaveNew("token", "secret", 42);
    }

    public void Dispose()
    {
        UserAuthenticationInfo.Clear();
        // Clear leaves copies for the support behind, so the folders are deleted whole. The
        // recursive deletion also takes the folder that BlockFile puts in the file's place.
        Array.ForEach([.. new[] { Path.GetDirectoryName(file)!, copies }.Where(Directory.Exists)], static folder => Directory.Delete(folder, recursive: true));
    }

    [Theory]
    [InlineData(null, null)]
    [InlineData("", null)]
    [InlineData("no base64!", null)]
    [InlineData("bm90IGVuY3J5cHRlZA==", null)]
    [InlineData(null, "")]
    [InlineData("damaged", "damaged too")]
    public void One_readable_place_is_enough(string? preference, string? content)
    {
        Damage(preference, content);

        Assert.Equal(42u, UserAuthenticationInfo.Load()!.Uid);
        // Load must have repaired the preference by now: with the file and the copies gone, it is
        // the place left to read.
        File.Delete(file);
        Directory.Delete(copies, recursive: true);
        Assert.StartsWith("token;", UserAuthenticationInfo.Load()!.GenerateAuthHeader("gRPC", "Op"));
    }

    [Fact]
    public void The_latest_copy_holds()
    {
        // The fixed name keeps the copy of 42 apart from the one that the next save writes, so
        // that Load has two to choose from.
        File.Move(Assert.Single(Directory.GetFiles(copies)), Path.Combine(copies, "authbkup_1700000000.bin"));
        UserAuthenticationInfo.SaveNew("newer", "secret", 43);
        Damage("damaged", "damaged");

        Assert.Equal(43u, UserAuthenticationInfo.Load()!.Uid);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Credentials_of_an_earlier_version_move(bool isReadable)
    {
        // The readable case puts the present text under the older key and removes it from the
        // newer places. The other case leaves those places intact, so 42 can still be found there.
        Preferences.SetText(Legacy, isReadable ? Preferences.GetText(Preference) : "damaged");
        if (isReadable)
        {
            Preferences.Delete(Preference);
            File.Delete(file);
        }

        Assert.Equal(42u, UserAuthenticationInfo.Load()!.Uid);
        // The copies hold 42 in both cases, so the older key is what shows the move: it is gone
        // once it was read and stays if it was damaged.
        Assert.Equal(isReadable, !Preferences.Has(Legacy));
        Assert.Equal(42u, UserAuthenticationInfo.Load()!.Uid);
    }

    [Fact]
    public void A_cleared_device_is_nobodys_and_the_support_can_still_find_the_account()
    {
        UserAuthenticationInfo.Clear();

        Assert.Null(UserAuthenticationInfo.Load());
        Assert.False(File.Exists(file));
        // The copy outlives Clear under a name with this prefix, which Load doesn't take up.
        Assert.StartsWith("oldbkup_", UserAuthenticationInfo.GetBkupAuthInfos());
    }

    [Fact]
    public void A_device_that_takes_no_other_credentials_keeps_its_own()
    {
        BlockFile();

        // Writing to a path that is a folder fails with an IOException or an
        // UnauthorizedAccessException, depending on the platform; both are SystemExceptions.
        Assert.ThrowsAny<SystemException>(() => UserAuthenticationInfo.SaveNew("newer", "secret", 43));

        Assert.Equal(42u, UserAuthenticationInfo.Load()!.Uid);
    }

    [Fact]
    public void A_copy_that_cannot_be_written_keeps_nobody_from_playing()
    {
        Directory.Delete(copies, recursive: true);
        // A file with the folder's name blocks the copy, yet SaveNew must not throw.
        File.WriteAllText(copies, "in the way");

        UserAuthenticationInfo.SaveNew("newer", "secret", 43);

        File.Delete(copies);
        Assert.Equal(43u, UserAuthenticationInfo.Load()!.Uid);
    }

    [Fact]
    public void The_support_gets_a_line_for_each_copy()
    {
        File.WriteAllText(Path.Combine(copies, "oldbkup_1.bin"), "old");

        var lines = UserAuthenticationInfo.GetBkupAuthInfos().Split("\r\n");
        // One line stands for the constructor's copy, the other for the file written above: its
        // name without the extension, a comma, its content.
        Assert.Equal(2, lines.Length);
        Assert.Contains("oldbkup_1,old", lines);
        Assert.DoesNotContain("secret", string.Concat(lines));
    }

    /// <summary>Puts a folder where the file shall be.</summary>
    private static void BlockFile()
    {
        File.Delete(file);
        Directory.CreateDirectory(file);
    }

    /// <summary>Damages the preference, the file or both; none leaves a place as it is, an empty text removes it.</summary>
    private static void Damage(string? preference, string? content)
    {
        if (preference is not null)
        {
            Preferences.SetText(Preference, preference);
        }

        if (content is { Length: 0 })
        {
            File.Delete(file);
        }
        else if (content is not null)
        {
            File.WriteAllText(file, content);
        }
    }
}
