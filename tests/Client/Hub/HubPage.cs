using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Client.Tests.Hub;

/// <summary>A hub screen that wants what a test says.</summary>
public sealed class HubPage : CampSceneBase
{
    [Stored]
    public CampTopLevelScene Group { get; set; }

    [Stored]
    public bool Small { get; set; }

    [Stored]
    public bool Quiet { get; set; }

    public override CampTopLevelScene TopLevelScene => Group;

    public override bool IsMiniHeader => Small;

    public override bool HasFooter => !Quiet;

    protected override void InitializeCore()
    {
    }
}
