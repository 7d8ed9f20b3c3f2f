using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Enums;
using Solvane.Shared.Responses.Loading;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>The screen on which players wait for new files.</summary>
internal static class Downloads
{
    private static readonly (EventType Type, string Name, int Hour, string Icon)[] events =
    [
        (EventType.Gacha, "星燈祭召喚", 12, "Icons/FooterSummon"),
        (EventType.Advent, "廟埕夜巡", 12, "Banners/StoneLionIcon"),
        (EventType.Advent, "屋頂上的怪聲", 18, "Banners/RooftopIcon"),
        (EventType.GuildBattle, "公會戰", 21, "Icons/FooterGuild"),
    ];

    [Show("Launch/Downloads")]
    private static void Schedule()
    {
        GameData.Load();
        var schedule = new EventSchedule();
        schedule.Reset([.. events.Select(static (entry, id) => new LoadingEventScheduleResponse
        {
            EventType = entry.Type,
            Id = id,
            Text = entry.Name,
            FromDateTime = new(2030, 12, 24, entry.Hour, 0, 0),
            Icon = new(new() { _assetPath = entry.Icon, AssetBundleName = Path.GetDirectoryName(entry.Icon)!, AssetName = Path.GetFileName(entry.Icon) }, true),
        })]);
        TalmetSceneBase.SkipApplicationStart();
        var load = SceneManager.LoadAsync("AssetBundleLoading");
        Player.Play(() => load.IsOver);
        var scene = SceneManager.FindFirst<AssetBundleLoadingScene>()!;
        var shared = new SceneSharedParameters(new ReactiveProperty<bool>(true), new());
        scene.UpperEventScheduleUniformGrid.Columns.Value = scene.LowerEventScheduleUniformGrid.Columns.Value = schedule.ScheduleLength.Value;
        scene.UpperEventSchedule.Initialize(schedule.UpperEvents, shared);
        scene.LowerEventSchedule.Initialize(schedule.LowerEvents, shared);
        scene.ProgressText.Text = "12/40";

        // It goes with what belongs to the show.
        new SceneObject("show").OnDestroyAsObservable().Subscribe(static _ => SceneManager.Unload("AssetBundleLoading"));
    }
}
