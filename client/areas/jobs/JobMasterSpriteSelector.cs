namespace Solvane.Quorin.Features.UI.Icons;

/// <summary>Shows how far a job has been mastered; nothing at level 0.</summary>
public class JobMasterSpriteSelector : TalmetBehaviour
{
    [Stored]
    private ImageElement masterImage = null!;

    [Stored]
    private Sprite[] jobMasterSprites = [];

    public int JobMasterLevel
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Show();
            }
        }
    }

    protected override void OnInitialize() => Show();

    private void Show()
    {
        masterImage.ShowInPlace(JobMasterLevel != 0);
        masterImage.Source!.Sprite = jobMasterSprites[JobMasterLevel];
    }
}
