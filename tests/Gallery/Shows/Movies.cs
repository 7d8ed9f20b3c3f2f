using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Movies;

namespace Gallery.Shows;

/// <summary>Movies as screens show them.</summary>
internal static class Movies
{
    [Show("Movies/LanternsGoOut", 0.4f, 2, 3.8f, 5.3f, 6.2f, 7, 9, 10.6f)]
    private static void LanternsGoOut() => Play("smv_1010001.usm");

    [Show("Movies/MeetingOnThePath", 2, 3.8f, 5, 6.2f, 8, 10)]
    private static void MeetingOnThePath() => Play("smv_1010002.usm");

    [Show("Movies/SettingOut", 2, 4, 6, 8, 10, 12)]
    private static void SettingOut() => Play("smv_1010101.usm");

    [Show("Movies/GuildBattle", 1.8f, 3.2f, 4.3f, 5.7f, 7.3f, 9)]
    private static void GuildBattle() => Play("tmv_guildbattle.usm");

    [Show("Movies/Advent", 1, 3, 3.9f, 5.3f, 7, 8.5f)]
    private static void Advent() => Play("tmv_advent.usm");

    /// <summary>One movie after the other on a sprite of the world, which keeps its place and size.</summary>
    [Show("Movies/OnASprite", 0.5f, 3, 9)]
    private static void OnASprite()
    {
        SolvaneAudioPlayer.Initialize();
        Stage.OpenWorld(5.68f);
        var sprite = new SceneObject("gate").AddComponent<SpriteRenderer>();
        sprite.Sprite = new(new Texture(97, 139), new(0, 0, 97, 139), new(0.5f), 25);
        var player = SolvaneMoviePlayerForRenderer.Create(sprite, useOriginalMaterial: false);
        player.SetParameters(["gmv_result_background.usm", "tmv_advent.usm"], isLoop: true);
        player.Play();
    }

    private static void Play(string file)
    {
        SolvaneAudioPlayer.Initialize();
        var page = new SceneObject("page", typeof(Canvas));
        var image = new SceneObject("movie").AddComponent<Image>();
        image.Transform.SetParent(page.Transform, keepWorldPlace: false);
        image.RectTransform.SizeDelta = new(640, 360);
        var player = SolvaneMoviePlayerForUI.Create(image, useOriginalMaterial: false);
        player.SetParameters(file, isLoop: false);
        player.Play();
    }
}
