namespace Solvane.Quorin.Data;

/// <summary>Readies what reading the master tables takes, on other threads and while the player sees the first screens.</summary>
public static class MasterTableInitializer
{
    private static bool isRegistered;

    public static void Register()
    {
        if (!isRegistered)
        {
            isRegistered = true;
            Task.Run(() => Parallel.ForEach(MasterTables.Groups, group =>
            {
                foreach (var table in group)
                {
                    table.Prepare();
                }
            }));
        }
    }
}
