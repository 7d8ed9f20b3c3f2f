using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Job.Scenes;

public sealed class JobBoardSceneArgs() : SceneArgsBase(SceneNames.JobBoard)
{
    /// <summary>0 for the job of the current deck.</summary>
    public int TargetJobId { get; set; }

    /// <summary>Without one the current deck is meant.</summary>
    public PlayerDeck? TargetDeck { get; set; }

    public bool CanChangeRole { get; set; }

    /// <summary>A node that is to be lit when the board opens, or 0.</summary>
    public int ActivatedNodeId { get; set; }

    public bool IsAutoActivation { get; set; }
}
