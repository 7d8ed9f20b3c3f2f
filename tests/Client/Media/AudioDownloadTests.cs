/*
 * Checks how sheets downloaded from a local file server become playable and vanish again. Offer
 * puts a sheet on the server and lists it in the manifest, Fetch publishes that manifest and
 * downloads what it names, and Register makes fetched sheets known to the player. Every Offer must
 * precede Fetch, because the manifest is serialised only there.
 */
using System.Security.Cryptography;
using System.Text;
using Client.Tests.Assets;
using Solvane.Quorin;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Audio;

namespace Client.Tests.Media;

public sealed class AudioDownloadTests : SoundTest
{
    private readonly FileServer server = new();
    private readonly AssetManifest manifest = new() { CategoryName = "audio" };

    /// <summary>
    /// The addresses must be set before Fetch asks for the manifest, and Dispose clears them again
    /// because the context is shared through a static property.
    /// </summary>
    public AudioDownloadTests() =>
        ApplicationContext.Current.EntryPointConfig = new() { AudioManifestURL = server.Address + "/audio", MovieManifestURL = server.Address + "/movie" };

    public override void Dispose()
    {
        AssetManager.RemoveManifestAndAssetAll();
        ApplicationContext.Current.EntryPointConfig = null;
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Fetched_sounds_can_be_heard_until_they_are_cleaned_up()
    {
        Offer("SE_Festival.acb", "festival");
        Offer("SE_Torn.acb", "SE_0000");
        Offer("EventSe_1.acb", "event");
        Assert.Empty(AudioAssetManager.GetAssetFileList());
        Fetch();

        Register();
        // "event" has been downloaded but stays unheard until its sheet is requested. SE_0000 is
        // heard because the built-in sheet has that cue, whatever becomes of SE_Torn.
        Assert.Equal((true, false, true), (IsHeard("festival"), IsHeard("event"), IsHeard("SE_0000")));
        Assert.Equal("festival", File.ReadAllLines(AudioAssetManager.GetAssetPath("SE_Festival.acb"))[1].Split('\t')[0]);

        using (var sheet = SolvaneAudioResource.Request("EventSe_1"))
        {
            sheet!.WaitForDone().Await();
            Assert.True(IsHeard("event"));
        }

        SolvaneAudioManager.CleanupAssets();
        Assert.Equal((false, false, true), (IsHeard("festival"), IsHeard("event"), IsHeard("SE_0000")));
    }

    [Fact]
    public void What_nobody_has_fetched_is_looked_for_where_the_game_is()
    {
        Offer("SE_Festival.acb", "festival");
        Fetch();
        // Without a manifest the file no longer counts as managed, so its path falls back to the
        // built-in one.
        AudioAssetManager.RemoveManifestAndAsset();

        Assert.False(AudioAssetManager.IsManagedAsset("SE_Festival.acb"));
        Assert.Equal(AudioAssetManager.GetBuiltinAssetPath("SE_Festival.acb"), AudioAssetManager.GetAssetPath("SE_Festival.acb"));
        Assert.Equal("smv_1010001", MovieAssetManager.GetAssetPath("smv_1010001"));
        Assert.Empty(MovieAssetManager.GetAssetFileList());
    }

    private static bool IsHeard(string cue) => SolvaneAudioPlayer.SE.Play(cue).IsValid();

    private static void Register() => Observable.FromRoutine(() => SolvaneAudioManager.RegisterAssetsYield(default)).Await();

    private void Offer(string name, string cue)
    {
        var sheet = Encoding.UTF8.GetBytes($"cue\tclip\tcategory\n{cue}\tEffects/Heal\tSE\n");
        server.Files["/" + name] = sheet;
        // The hash is taken from the very bytes the server hands out, so a sheet changed after
        // this point would no longer match its manifest entry.
        manifest.FileInfoList.Add(new() { FileName = name, Hash = SHA1.HashData(sheet), DividedUnitCount = 1 });
    }

    private void Fetch()
    {
        server.Files["/audio"] = StoredRecord.Write(manifest);
        AssetManager.UpdateAssetAsync(AudioAssetManager.FetchManifestAsync().Await()).Await();
    }
}
