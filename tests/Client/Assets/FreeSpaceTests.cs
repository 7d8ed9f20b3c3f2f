/*
 * Drives the free space check with invented measurements, put into the static
 * FileSystemHelper.Measure before the check is started. The recorded navigation stands in for the
 * player: it lists what was opened and passes on the answer. Dispose puts the real measurement
 * back, because a static delegate outlives the test.
 */
using Client.Tests.Server;
using Solvane.Quorin.Features.Loading;

namespace Client.Tests.Assets;

public sealed class FreeSpaceTests : IDisposable
{
    private readonly RecordedNavigation navigation = RecordedNavigation.Install();

    public void Dispose() => FileSystemHelper.Measure = FileSystemHelper.GetTotalFreeSpaceByDirectory;

    [Fact]
    public void Every_folder_of_the_game_has_some_room() => Assert.NotEqual(0UL, FileSystemHelper.GetTotalFreeSpaceByDirectory(Application.PersistentFolder));

    [Fact]
    public void With_enough_room_nobody_is_asked()
    {
        // Exactly the recommended minimum still counts as enough.
        FileSystemHelper.Measure = static _ => FileSystemHelper.RecommendedMinimumAvailableSpace;
        Assert.Equal("() end", FileSystemHelper.CheckFreeSpaceAsync().Record().ToString());
        Assert.Empty(navigation.Visited);
    }

    [Fact]
    public void When_one_folder_is_short_of_a_byte_the_player_decides()
    {
        FileSystemHelper.Measure = static folder => FileSystemHelper.RecommendedMinimumAvailableSpace - (folder == Application.TemporaryFolder ? 1UL : 0);
        var heard = FileSystemHelper.CheckFreeSpaceAsync().Record();
        // The check has given no value and has not ended here; it waits for the player's answer.
        Assert.Equal(("OkCancelPopUp", ""), (navigation.Names, heard.ToString()));

        navigation.Answer.OnNext(true);
        Assert.Equal("() end", heard.ToString());
    }
}
