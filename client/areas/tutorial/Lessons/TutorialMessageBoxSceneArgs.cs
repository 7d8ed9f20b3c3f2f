namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>What a step of a lesson says, and where on the screen.</summary>
/// <param name="title">None for a message without one.</param>
public sealed class TutorialMessageBoxSceneArgs(string? title, string body, VerticalAlignment position) : SolvaneSceneArgsBase("TutorialMessageBox")
{
    public TutorialMessageBoxSceneArgs(string body, VerticalAlignment position)
        : this(null, body, position)
    {
    }

    public string? Title { get; set; } = title;

    public string Body { get; set; } = body;

    public bool HasTitle => !string.IsNullOrEmpty(Title);

    public VerticalAlignment Position { get; set; } = position;
}
