namespace Shanmen.Game;

/// <summary>The forge's machines, which make and merge stones by themselves. Not built yet.</summary>
public static class ForgeAutoTime
{
    public static void StartForgeAutoCreateCom() { }
}
