/*
 * Checks who keeps a sheet loaded: requests for one name share the sheet, and it is unloaded when
 * the last handle is disposed, unless it was there without any request.
 */
using Solvane.Quorin.Features.Audio;

namespace Client.Tests.Media;

public sealed class AudioResourceTests : SoundTest
{
    [Fact]
    public void A_sheet_goes_with_the_last_who_asked_for_it()
    {
        var first = SolvaneAudioResource.Request("BattleVoice_000001")!;
        var second = SolvaneAudioResource.Request("BattleVoice_000001")!;
        second.WaitForDone().Await();

        first.Dispose();
        // A second Dispose of the same handle must not count as the release of the other one, or
        // the sheet would go too early.
        first.Dispose();
        Assert.NotNull(SoundEngine.Current.FindSheet("BattleVoice_000001"));

        second.Dispose();
        Assert.Null(SoundEngine.Current.FindSheet("BattleVoice_000001"));
    }

    [Fact]
    public void A_sheet_that_is_there_anyway_stays()
    {
        var sheet = SolvaneAudioResource.Request("SE_Builtin")!;
        sheet.WaitForDone().Await();
        sheet.Dispose();

        Assert.True(SolvaneAudioPlayer.SE.Play("SE_0000").IsValid());
    }

    [Fact]
    public void A_missing_sheet_is_done_too()
    {
        using var sheet = SolvaneAudioResource.Request("BattleVoice_999999")!;

        // The wait has to complete for a sheet that does not exist, whereas an empty name yields
        // no handle at all.
        sheet.WaitForDone().Await();

        Assert.True(sheet.IsDone());
        Assert.Null(SolvaneAudioResource.Request(""));
    }
}
