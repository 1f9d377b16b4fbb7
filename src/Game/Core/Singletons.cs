namespace Shanmen.Game;

/// <summary>A plain service of the running app: made when first asked for, kept until the app ends.</summary>
public abstract class CSingleton<T> where T : class, new()
{
    public static T Instance => App.Current.Service<T>();
}
