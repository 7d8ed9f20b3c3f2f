/*
 * Shows the title, message and optional detail from its arguments, and closes with its one button,
 * which also serves as cancel.
 */
namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Why the player couldn't enter a room.</summary>
public sealed class LobbyJoiningErrorPopupScene : ArgumentPopupSceneBase<LobbyJoiningErrorPopupSceneArgs>
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public TextElement Detail { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(Button);

    protected override void Fill(LobbyJoiningErrorPopupSceneArgs args)
    {
        (Title.Text, Body.Text, Detail.Text) = (args.Title, args.Message, args.DetailMessage);
        // The detail may be null or empty, and its element is then hidden so that it isn't shown
        // blank.
        Detail.Show(!string.IsNullOrEmpty(args.DetailMessage));
    }
}
