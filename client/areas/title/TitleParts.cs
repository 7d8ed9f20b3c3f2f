using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>What the title screens have in common.</summary>
internal static class TitleParts
{
    public static void PlayMusic() => SolvaneAudioPlayer.Music.Play("bgm000");

    public static void StopMusic(float fadeOutTime) => SolvaneAudioPlayer.Music.Stop(fadeOutTime);

    public static void ShowVersion(TextElement? text) => text?.Text = $"ver{AppConfig.ApplicationVersion}";

    /// <summary>Accounts can't be moved while a store examines the game.</summary>
    public static void ShowIfAllowed(Button accountButton)
    {
        var isExamined = ApplicationContext.Current.ServiceStatus?.ServiceStatus is ServiceStatus.InReview or ServiceStatus.PaymentReview;
        accountButton.Show(!isExamined);
    }

    /// <summary>Takes away the cover under which the screen was prepared.</summary>
    public static void HideLoadingDisplay(object? args, NavigationOptions options)
    {
        if (!options.HasFlag(NavigationOptions.NavigateBack))
        {
            (args as SolvaneSceneArgsBase)?.LoadingDisplay?.Hide().Subscribe();
        }
    }
}
