namespace Solvane.Quorin.Areas.News.Scenes;

/// <summary>The way to the list of news.</summary>
public sealed class NewsSceneArgs() : DialogPageSceneArgsBase(SceneNames.News)
{
    /// <summary>Whether news can be put into chat rooms from there.</summary>
    public bool CanShareToTalk { get; set; } = true;

    public NewsViewType NewsViewType { get; set; }
}
