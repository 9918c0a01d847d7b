/// <summary>A component that is told when its pooled instance is made, handed out and taken back.</summary>
public interface IPooledBehaviour
{
    void OnCreate();
    void OnGet();
    void OnRecycle();
}
