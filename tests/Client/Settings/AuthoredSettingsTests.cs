/*
 * Checks the settings objects that come with the game: some of their values, that repeated reads
 * give one object, and that a destroyed object is replaced.
 */
using Solvane.Quorin;

namespace Client.Tests.Settings;

public sealed class AuthoredSettingsTests
{
    [Fact]
    public void The_design_and_the_places_of_numbers_come_with_the_game()
    {
        Assert.Equal(0.5633803f, ApplicationSettings.OriginAspectRate);
        // Two reads must give the very same object, not equal copies.
        Assert.Same(ApplicationSettings.SettingsData, ApplicationSettings.SettingsData);
        Assert.Equal(0.7f, BattlePresentationSettings.SettingsData.NumberEffectOriginForbiddenSeconds);
        Assert.Equal(new(-1.4f, -1.3f, 2.8f, 2.9f), BattlePresentationSettings.SettingsData.NumberEffectPositionRandomRangeEnemyL);
    }

    [Fact]
    public void Destroyed_settings_are_read_again()
    {
        var first = ApplicationSettings.SettingsData;
        // The variable still refers to an object after this, so the getter can't go by a null
        // reference alone to know that it must load again.
        EngineObject.DestroyImmediate(first);

        Assert.NotSame(first, ApplicationSettings.SettingsData);
        Assert.Equal(640, ApplicationSettings.OriginScreenWidth);
    }
}
