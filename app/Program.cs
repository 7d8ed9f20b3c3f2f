Application.Name = "LanternRoad";
if (OpenCopy.BringToFront())
{
    return 0;
}

_ = Task.Run(OpenCopy.ListenAsync);
return Game.Run(Game.OpenWindow);
