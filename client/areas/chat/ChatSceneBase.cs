using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A screen of the chat. It has the whole display to itself and draws its own way back.</summary>
public abstract class ChatSceneBase : OwnHeadSceneBase
{
    public override bool HasFooter => false;

    protected static ChatContext Chat => ChatContext.Instance;
}

/// <summary>A screen of the chat under a title bar with a back button.</summary>
public abstract class ChatPageSceneBase : ChatSceneBase
{
    [Stored]
    public Button BackButton { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    protected override Action[] InitializeSteps => [() => BindClick(BackButton, Back), InitializeCore];
}
